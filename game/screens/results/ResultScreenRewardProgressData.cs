namespace Tiles;

/// <summary>The way to the next chest of the map.</summary>
public sealed record ResultScreenRewardProgressData(int LevelsSinceLastChest, int LevelsUntilNextChest)
{
    public int Levels => LevelsSinceLastChest + LevelsUntilNextChest;

    /// <summary>0 to 1.</summary>
    public float ChestProgress => (float)LevelsSinceLastChest / Levels;

    /// <summary>Before the last win.</summary>
    public float PreviousChestProgress => MathF.Max(0, LevelsSinceLastChest - 1f) / Levels;
}
