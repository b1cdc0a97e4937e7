namespace Tiles;

/// <summary>Remembers the help that the player needed in the levels of one game flow.</summary>
public interface ILevelUsageJournal
{
    string GameTypeFlow { get; }

    void AddLevelUsagesFromGameState(GameStateData gameStateData);
    void AddRetry(int levelNumber, int amount);
    LevelUsageData? GetLevelUsageData(int levelNumber, bool createIfMissing);
}
