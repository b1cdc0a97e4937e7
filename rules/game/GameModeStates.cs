namespace Tiles;

/// <summary>What the level type and the running events add to one game.</summary>
public sealed class GameModeStates(Goals? goals, TeleportingTiles? teleportingTiles, GoldenTiles? goldenTiles, LevelExpress? levelExpress)
{
    /// <summary>Null unless the level has goals.</summary>
    public Goals? Goals { get; } = goals;

    public TeleportingTiles? TeleportingTiles { get; } = teleportingTiles;
    public GoldenTiles? GoldenTiles { get; } = goldenTiles;
    public LevelExpress? LevelExpress { get; } = levelExpress;
}
