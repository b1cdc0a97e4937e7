namespace Tiles;

/// <summary>Remembers only the random level that is being played: the next one has nothing to do with it.</summary>
public sealed class LevelUsageJournalRandom : ILevelUsageJournal
{
    LevelUsageData randomLevelUsage = new();
    int lastRandomLevelNumber;

    public string GameTypeFlow => Tiles.GameTypeFlow.SagaRandom;

    public void AddLevelUsagesFromGameState(GameStateData gameStateData) =>
        GetLevelUsageData(gameStateData.LevelNumber).AppendNewUsages(gameStateData);

    public void AddRetry(int levelNumber, int amount) => GetLevelUsageData(levelNumber).RetryUsage += amount;

    public LevelUsageData GetLevelUsageData(int levelNumber, bool createIfMissing = true)
    {
        if (levelNumber != lastRandomLevelNumber) (lastRandomLevelNumber, randomLevelUsage) = (levelNumber, new());
        return randomLevelUsage;
    }
}
