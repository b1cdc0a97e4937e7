/*
 * Stores how far the player has come, each value under its own preference key that must stay the
 * same for saved progress to be found again. AddRecord is the way in for a finished level: it
 * raises MaxLevelNumberWon, whose setter stores the number and then tells listeners, and
 * HasWinRecord and MaxMapLevelUnlocked are worked out from that one number. The constructor
 * repairs negative stored values and creates the two preferences whose second argument depends on
 * others.
 */
namespace Tiles;

public sealed class Records : IRecords
{
    readonly PreferenceValueInt lastLevelPlayedNumber = new("tiles_last_level_played_number");
    readonly PreferenceValueString lastLevelPlayedHash = new("tiles_last_level_played_hash");
    readonly PreferenceValueString lastPlayedGameType = new("tiles_last_played_game_type");
    readonly PreferenceValueInt maxLevelNumberWon = new("tiles_last_level_won");
    /// <summary>
    /// This key and the one of lastLevelChapterCompleteShown look alike but hold different values,
    /// so they must not be swapped or merged.
    /// </summary>
    readonly PreferenceValueInt lastLevelUnlockShown = new("TilesMapLastLevelUnlockShown", 1);
    readonly PreferenceValueInt maxLevelNumberRewarded;
    readonly PreferenceValueInt lastLevelChapterCompleteShown;

    public Records()
    {
        // Lifts a negative stored number to 0 before it is used below.
        MaxLevelNumberWon = Math.Max(0, MaxLevelNumberWon);
        // Created here because a field initializer cannot read LastLevelUnlockShown, which has to
        // exist first.
        maxLevelNumberRewarded = new("tiles_max_level_number_rewarded", LastLevelUnlockShown - 1);
        lastLevelChapterCompleteShown = new("tiles_map_last_level_unlock_shown", MaxLevelNumberWon, forceSave: true);
        if (MaxLevelNumberRewarded < 0) MaxLevelNumberRewarded = LastLevelUnlockShown - 1;
    }

    public event Action<int, int>? MaxLevelNumberWonChanged;

    public int LastLevelPlayedNumber { get => lastLevelPlayedNumber; set => lastLevelPlayedNumber.Value = value; }

    public string? LastLevelPlayedHash { get => lastLevelPlayedHash; set => lastLevelPlayedHash.Value = value; }

    public string? LastPlayedGameType { get => lastPlayedGameType; set => lastPlayedGameType.Value = value; }

    public int LastLevelUnlockShown { get => lastLevelUnlockShown; set => lastLevelUnlockShown.Value = value; }

    public int MaxLevelNumberRewarded { get => maxLevelNumberRewarded; set => maxLevelNumberRewarded.Value = value; }

    public int LastLevelChapterCompleteShown { get => lastLevelChapterCompleteShown; set => lastLevelChapterCompleteShown.Value = value; }

    /// <summary>
    /// The level after the highest win: 0 gives 1, and 5 gives 6. The cap before the addition keeps
    /// int.MaxValue from wrapping round to a negative number.
    /// </summary>
    public int MaxMapLevelUnlocked => Math.Min(MaxLevelNumberWon, int.MaxValue - 1) + 1;

    public int MaxLevelNumberWon
    {
        get => maxLevelNumberWon;
        set
        {
            var before = MaxLevelNumberWon;
            // Setting the same number again neither stores nor raises the event.
            if (value == before) return;
            maxLevelNumberWon.Value = value;
            // Raised after storing, so a listener that reads the property sees the new number.
            MaxLevelNumberWonChanged?.Invoke(before, value);
        }
    }

    public void AddRecord(int levelNumber, bool isVictory)
    {
        // Losses and wins of earlier levels change nothing: after level 8, a win of level 3 leaves
        // 8.
        if (isVictory && levelNumber > MaxLevelNumberWon) MaxLevelNumberWon = levelNumber;
    }

    /// <summary>All levels up to the highest one won count as won.</summary>
    public bool HasWinRecord(int levelNumber) => MaxLevelNumberWon >= levelNumber;
}
