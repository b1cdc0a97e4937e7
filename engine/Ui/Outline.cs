namespace Engine;

/// <summary>Width and shadow are parts of the text's size.</summary>
public sealed record Outline(Color Color, float Width = 0.085f, float Shadow = 0.07f);
