/*
 * Sends push notifications with gifts into a running game and checks that their items arrive once,
 * whatever happens to the screen. A TestPush takes the place of the notification service, and its
 * Open plays the part of a player who taps a message. The gift appears in
 * DailyGiftFrontNavigation, a stack apart from the game's other screens, and Claim takes it in two
 * taps. Several tests depend on how long after the last tap they look.
 */
using System.Numerics;
using Engine;
using Halvark;

namespace Tiles.Tests;

public class DailyGiftTests
{
    /// <summary>
    /// "killed" has no branch below: the game is restarted while the gift is still open and
    /// unclaimed.
    /// </summary>
    [Theory]
    [InlineData("shown")]
    [InlineData("killed")]
    [InlineData("closed")]
    public void A_gift_is_paid_once_however_its_show_ends(string end)
    {
        var push = new TestPush();
        using var game = RunningGame.With(_ => SDK.PushNotifications = push, 5);
        var before = Items(game);
        // Amounts come as text or as numbers. The negative one must be left out and not take
        // shuffles away.
        push.Open(new("17", null, new() { ["coins"] = "50", ["powerup_undo"] = "2", ["item_revive"] = "1", ["powerup_shuffle"] = "-3", ["booster_transform"] = 4 }));
        game.Advance(4);
        var screen = Assert.IsType<DailyGiftScreen>(game.Get<DailyGiftFrontNavigation>().Stack[^1]);
        // An open gift has not changed the counts yet. They rise with the claim, or at the next
        // start if it never came to that.
        Assert.Equal(before, Items(game));

        if (end == "shown")
        {
            Claim(game, screen);

            // The coins fly, and nothing is left beside their place.
            game.Advance(0.8);
            Assert.All(screen.Object.Below<ItemRewardView>(), prize => Assert.Equal(0, prize.Object.Get<Engine.UiGroup>()!.Alpha));
            game.Advance(3.2);
        }
        else if (end == "closed")
        {
            screen.Close();
            game.Advance(1);
        }

        using var again = game.Restart(killed: true);
        // The last notification is told to every new subscriber.
        again.Advance(2);
        // The same sum is expected for all three ends. After a full show the notification is told
        // again to the restarted game, and must not pay a second time.
        Assert.Equal((before.Coins + 50, before.Undo + 2, before.Shuffle), Items(again));
        again.OpenLevel();
        Assert.IsType<GameScreen>(again.TopScreen);
    }

    [Fact]
    public void On_a_slow_disk_it_comes_once_it_cannot_be_lost()
    {
        var push = new TestPush();
        using var game = RunningGame.With(_ => SDK.PushNotifications = push, 5, worksBesideFrames: true);
        // The disk hangs until the end of this block. The gift must stay away so long, because a
        // kill could still lose it.
        using (new StuckDisk())
        {
            push.Open(new("20", null, new() { ["coins"] = "5" }));
            game.Advance(4);
            Assert.Empty(game.Get<DailyGiftFrontNavigation>().Stack);
        }

        // Saving runs beside the frames here, so passing game time would not be enough to know
        // that it is done.
        game.Host.Complete(game.Host.App.Preferences.WhenSaved());
        game.Advance(1);
        Assert.Single(game.Get<DailyGiftFrontNavigation>().Stack);
    }

    [Fact]
    public void In_a_level_a_power_up_flies_to_its_button()
    {
        var push = new TestPush();
        using var game = RunningGame.With(_ => SDK.PushNotifications = push, 5);
        game.OpenLevel();
        push.Open(new("18", null, new() { ["powerup_undo"] = "2" }));
        game.Advance(4);
        var screen = (DailyGiftScreen)game.Get<DailyGiftFrontNavigation>().Stack[^1];
        Claim(game, screen);
        game.Advance(1.1);
        // Caught at the end of its flight, before the screen closes. The button belongs to the
        // scene's camera and is turned into screen coordinates, so that the two can be compared.
        var prize = screen.Object.Below<ItemRewardView>().Single().Picture.WorldPosition;
        var button = game.Get<SceneCameraProvider>().Camera!.ToScreen(((GameScreen)game.TopScreen).PowerUpViewsContainer.GetPowerUpTransform("powerup_undo")!.WorldPosition);
        Assert.InRange(Vector2.Distance(button, new(prize.X, prize.Y)), 0, 20);

        game.Advance(2);
        Assert.Empty(game.Get<DailyGiftFrontNavigation>().Stack);
        // The gift pauses the level beneath it, and the pause has to end with it.
        Assert.False(game.Get<GamePause>().IsPaused);
    }

    [Fact]
    public void Of_parcels_in_the_air_one_comes_down_and_the_others_leave()
    {
        var push = new TestPush();
        using var game = RunningGame.With(_ => SDK.PushNotifications = push, 5);
        push.Open(new("19", null, new() { ["coins"] = "5" }));
        while (game.Get<DailyGiftFrontNavigation>().Stack.Count == 0) game.Frame(0.02);
        game.Advance(1);
        var parcels = game.Get<DailyGiftFrontNavigation>().Stack[^1].Object.Below<Parcel>().ToList();
        game.Click(parcels[0].Object.Below<Engine.HitArea>().First().Object);
        game.Advance(3);
        // A height below 1000 counts as having come down. That holds for the tapped parcel, and
        // the other two must be above it.
        Assert.Equal([true, false, false], parcels.Select(parcel => parcel.Object.Box.Position.Y < 1000));
    }

    /// <summary>
    /// The first tap opens the gift, and the claim button can be pressed 3 s later. No time passes
    /// after the second tap, so callers count the flight of the prizes from their own next Advance.
    /// </summary>
    static void Claim(RunningGame game, DailyGiftScreen screen)
    {
        game.Click(screen.Object.Below<Engine.HitArea>().First(area => area.Object.Name == "Touch").Object);
        game.Advance(3);
        game.Click(screen.Object.Below<Halvark.UI.HalvarkButton>().First(button => button.Object.Name == "gift/claim").Object);
    }

    static (int Coins, int Undo, int Shuffle) Items(RunningGame game)
    {
        var inventory = game.Get<IInventory>();
        return (inventory.GetItemCount("coins"), inventory.GetItemCount("powerup_undo"), inventory.GetItemCount("powerup_shuffle"));
    }
}
