namespace Tiles;

/// <summary>The boosters that the player chose before the deal.</summary>
public sealed class BoostersStartData
{
    public Dictionary<string, bool> BoostersUsed { get; init; } = [];
}
