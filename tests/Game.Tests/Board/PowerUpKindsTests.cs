/*
 * Checks that each power-up id has its entries in the lists, configs and texts that depend on it,
 * and that a power-up may finish while it is still being used. The ids come from PowerUpConstants,
 * so a new one is tested without a change here.
 */
using Engine;

namespace Tiles.Tests;

/// <summary>A power-up that lacks something stops here.</summary>
public class PowerUpKindsTests
{
    public static TheoryData<string> Ids => [.. PowerUpConstants.PowerUps];

    [Theory]
    [MemberData(nameof(Ids))]
    public void Every_power_up_is_known_wherever_it_is_given_sold_used_and_explained(string id)
    {
        using var game = new RunningGame();
        Assert.Contains(id, PowerUpKinds.All.Select(kind => kind.Id));
        Assert.Contains(id, PowerUpKinds.Lessons.Select(kind => kind.Id));
        var kind = PowerUpKinds.Find(id)!;
        Assert.Equal(id, PowerUpConstants.GetStringValue(PowerUpConstants.GetEnumValue(id)));
        Assert.Contains(kind.RewardType, RewardTypes.AllRewardTypes);
        Assert.Contains(kind.RewardType, RewardTypes.WatchAdRewardTypes);
        Assert.True(TileGameConfig.PowerUpUnlockers.GetUnlocker(id).Level > 0);
        Assert.NotNull(TileGameConfig.HapticFeedbackConfig.GetFeedbackTypeForPlacement(kind.HapticFeedbackPlacement));
        Assert.All((string[])[InventoryHelper.InventoryItemIDToLocalisationKey(id), kind.TutorialHint], term => Assert.NotNull(App.Current.Language.Translate(term)));
        // DistinctBy keeps the first of equal entries. If two kinds shared both keys, or an icon,
        // the later one would be missing and the lists would differ.
        Assert.Equal(
            PowerUpKinds.All.Select(it => it.Id),
            PowerUpKinds.All.DistinctBy(it => (it.KeyWasUsed, it.BalanceKey)).DistinctBy(it => it.Icon).Select(it => it.Id));
    }

    [Fact]
    public void A_power_up_that_is_done_at_once_locks_nothing()
    {
        using var game = new PowerUpGame("ABC");
        var told = new List<string>();
        var instant = new Instant(game.Services);
        // Takes the place of the game's own undo in a second provider, as both have the same kind.
        _ = new GameCooldowns(new([game.MagicMatch, game.Shuffle, instant]), game.Game.Blocks, game.Game.GameEvents, game.Game);
        instant.Used += () => told.Add("used");
        instant.OnCompleted += () => told.Add("completed");
        // One item is enough for both calls, since the second use is free.
        game.Inventory[instant.ItemId] = 1;
        Assert.True(instant.Use());
        Assert.True(instant.UseForFree());

        Assert.Equal(["used", "completed", "used", "completed"], told);
        Assert.False(game.MagicMatch.IsBlocked);
    }

    sealed class Instant(PowerUpServices services) : BasePowerUp(services, PowerUpKinds.Undo)
    {
        protected override bool UseInternal()
        {
            // Completes before UseInternal has returned, yet listeners must hear "used" first.
            Complete();
            return true;
        }
    }
}
