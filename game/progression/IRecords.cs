namespace Tiles;

/// <summary>The player's progress on the map, and what the map has already shown of it.</summary>
public interface IRecords
{
    /// <summary>The highest level before and after.</summary>
    event Action<int, int>? MaxLevelNumberWonChanged;

    /// <summary>The last game that was started, on the map or in a daily challenge.</summary>
    int LastLevelPlayedNumber { get; set; }

    string? LastLevelPlayedHash { get; set; }

    string? LastPlayedGameType { get; set; }

    /// <summary>The last level whose unlocking the map has played.</summary>
    int LastLevelUnlockShown { get; set; }

    int MaxLevelNumberRewarded { get; set; }

    int LastLevelChapterCompleteShown { get; set; }

    /// <summary>The highest level that may be played.</summary>
    int MaxMapLevelUnlocked { get; }

    int MaxLevelNumberWon { get; }

    void AddRecord(int levelNumber, bool isVictory);

    bool HasWinRecord(int levelNumber);
}
