namespace Engine;

/// <summary>Time counts in lengths of the clip: 1 means that it played once.</summary>
public readonly record struct StateInfo(int NameHash, string Name, float Time, float Length, bool Loops);
