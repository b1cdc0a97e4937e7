namespace Tiles;

/// <summary>What only games of one level type have. At most one of the records is there.</summary>
public sealed class LevelTypesData
{
    public string? LevelType { get; set; }

    public GoalsStateData? GoalsStateData { get; set; }

    public Match4StateData? Match4StateData { get; set; }

    public TeleportingTilesStateData? TeleportingTilesStateData { get; set; }
}
