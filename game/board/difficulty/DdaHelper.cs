namespace Tiles;

/// <summary>Which games are adjusted.</summary>
public static class DdaHelper
{
    static readonly string[] SupportedLevelTypes = [LevelType.Classic, LevelType.Match4, LevelType.TeleportingTiles, LevelType.Goals];
    static readonly string[] SupportedGameTypeFlows = [GameTypeFlow.SagaSequential, GameTypeFlow.SagaRandom];

    public static bool IsLevelSupportedDdaFlow(string? gameTypeFlow, string? levelType) =>
        SupportedGameTypeFlows.Contains(gameTypeFlow) && SupportedLevelTypes.Contains(levelType);

    /// <summary>Only where the player advances: when a won level is played again, the levels before it tell nothing.</summary>
    public static bool ShouldAccountForPastLevels(string gameTypeFlow, int levelNumber, IRecords records) =>
        gameTypeFlow == GameTypeFlow.SagaSequential && records.MaxLevelNumberWon < levelNumber;
}
