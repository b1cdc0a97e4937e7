namespace Engine;

/// <summary>A drawing layer; lower ones are drawn first.</summary>
public readonly record struct Layer(int Order);
