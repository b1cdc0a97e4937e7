/*
 * Checks the player's progress as Records keeps it in the preferences of a TestHost. A second
 * Records built on the same host reads what the first one saved, which is how the tests see that a
 * value lasts.
 */
using Engine;

namespace Tiles.Tests;

public class RecordsTests : IDisposable
{
    readonly TestHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_new_player_stands_before_level_one()
    {
        var records = new Records();

        Assert.Equal((0, 1, 1, 0, 0), (records.MaxLevelNumberWon, records.MaxMapLevelUnlocked, records.LastLevelUnlockShown,
            records.MaxLevelNumberRewarded, records.LastLevelChapterCompleteShown));
        Assert.True(host.App.Preferences.Has("tiles_map_last_level_unlock_shown"));
    }

    [Fact]
    public void Only_a_higher_win_counts()
    {
        var records = new Records();
        // Won before the handler is attached, so the list holds only the step from 7 to 8; the
        // lower win and the lost level 9 add nothing.
        records.AddRecord(7, isVictory: true);
        var changes = new List<(int, int)>();
        records.MaxLevelNumberWonChanged += (before, after) => changes.Add((before, after));

        records.AddRecord(5, isVictory: true);
        records.AddRecord(9, isVictory: false);
        records.AddRecord(8, isVictory: true);

        Assert.Equal([(7, 8)], changes);
        Assert.True(records.HasWinRecord(3));
        Assert.Equal(9, new Records().MaxMapLevelUnlocked);
    }

    [Fact]
    public void Rewards_that_were_never_counted_start_at_the_last_unlocked_level()
    {
        // A rewarded level of -1 means not yet counted. It is then derived from the unlocked
        // level: 6 - 1 = 5.
        host.App.Preferences.Set("TilesMapLastLevelUnlockShown", 6);
        host.App.Preferences.Set("tiles_max_level_number_rewarded", -1);

        Assert.Equal(5, new Records().MaxLevelNumberRewarded);
    }
}
