using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles.Tests;

public class EditorConfigTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Prizes_are_shown_and_testers_get_a_gift(bool isTester)
    {
        using var host = new TestHost();
        SeenTutorials.Remember(host);
        // Both lists hold a part that cannot be paid, "nonsense=1" and "coins=x". The good part
        // beside it must still arrive: one prize in the shop screen and two undos from the gift.
        var arguments = new Dictionary<string, string> { ["shop_rewards"] = "coins=500,nonsense=1", ["daily_gift"] = "powerup_undo=2,coins=x", ["boosters_popup"] = "" };
        Plugins.Registered["com.halvark.commandline.CommandLine"] = new() { ["get"] = a => arguments.GetValueOrDefault((string)a[0]!) };
        host.Start(ProjectScene.Recipe);
        host.Advance(0.5);
        var services = host.App.Scenes.Current!.Container;
        // One number is added for each ShopPurchase that opens, so the expected [1] says two
        // things: the screen came once, and it showed a single prize.
        var looks = new List<int>();
        // The subscription has to stand before the prizes open, since a push that happened earlier
        // would leave no number in the list.
        services.Get<INavigation>().ScreenPushed += screen => CountPrizes(screen).Forget();
        // The override is what makes a tester. Without it the same arguments bring no gift, while
        // the shop prize and the booster popup come to everybody.
        if (isTester) SDK.RemoteConfig.SetLocalOverrides("""{ "debug": { "enabled": true } }""");
        host.Advance(5);
        if (!isTester)
        {
            Assert.Empty(services.Get<DailyGiftFrontNavigation>().Stack);
            Assert.Equal([1], looks);
            host.Advance(2);
            Assert.IsType<PopupSelectBooster>(services.Get<INavigation>().Stack[^1]);
            return;
        }

        Assert.IsType<DailyGiftScreen>(services.Get<DailyGiftFrontNavigation>().Stack.Single());
        // The gift is popped without being claimed, and its two undos must be in the inventory all
        // the same.
        services.Get<DailyGiftFrontNavigation>().Pop().Forget();
        host.Advance(2);
        Assert.Equal(2, services.Get<IInventory>().GetItemCount(PowerUpConstants.PowerUpUndo));
        Assert.Equal([1], looks);

        async Task CountPrizes(UIScreenWithoutIntent screen)
        {
            // The event comes with the push itself, so the prizes are counted 0.3 s later, from
            // what the screen shows by then.
            await Wait.Seconds(0.3);
            if (screen is ShopPurchase) looks.Add(screen.Object.Below<ItemRewardView>().Count());
        }
    }

    [Fact]
    public void Launch_arguments_change_the_save_and_bring_a_built_in_level()
    {
        using var host = new TestHost();
        SeenTutorials.Remember(host);
        // A trace of an earlier run. Starting from a level must leave it alone, and clear_save in
        // the last run must remove it.
        host.App.Preferences.Set("item", "of an earlier run");
        var arguments = new Dictionary<string, string> { ["start_from_level"] = "40", ["level_type"] = "goals_stacks", ["network"] = "off", ["reset_powerups"] = "" };
        Plugins.Registered["com.halvark.commandline.CommandLine"] = new() { ["get"] = a => arguments.GetValueOrDefault((string)a[0]!) };
        host.Start(ProjectScene.Recipe);
        host.Advance(4);

        var map = host.App.Scenes.Current!.Container;
        // To start from level 40 means that 39 counts as the last one won, which is why the next
        // new level further down is number 40.
        Assert.Equal((39, false), (map.Get<IRecords>().MaxLevelNumberWon, map.Get<INetworkStateProvider>().IsConnected));
        // With 39 levels won power-ups would count as unlocked, so this shows that reset_powerups
        // outweighs the record.
        Assert.DoesNotContain(map.Get<PowerUpsUnlockerProvider>().AllUnlockers, unlocker => ((PowerUpUnlocker)unlocker).WasUnlocked);
        Assert.True(host.App.Preferences.Has("item"));

        map.Get<MapGame>().PlayNextNewLevel("Map", "");
        host.Advance(6);
        var game = host.App.Scenes.Current!.Container.Get<IGameModel>();
        // The one argument "goals_stacks" asks for two things: a level of the type Goals, and
        // stacks among its tiles.
        Assert.Equal((40, LevelType.Goals), (game.LevelNumber, game.Game!.LevelType));
        Assert.Contains(game.Level!.IterateFromTopToBottom(), cell => cell.TileType == TileType.Stack);

        // Forgotten before the restart, so that what is unlocked afterwards follows from starting
        // at level 4.
        foreach (var type in PowerUpConstants.PowerUps) PowerUpUnlocker.Forget(type);
        using var later = host.Restart();
        // The machine is offline here while the argument says "on", so a connected state can come
        // from the argument alone.
        later.Web.Connection = Connection.None;
        Plugins.Registered["com.halvark.commandline.CommandLine"] = new() { ["get"] = a => a[0] switch { "start_from_level" => "4", "network" => "on", _ => null } };
        later.Start(ProjectScene.Recipe);
        later.Advance(4);
        Assert.True(later.App.Scenes.Lasting.Container.Get<INetworkStateProvider>().IsConnected);
        Assert.Equal([PowerUpConstants.PowerUpShuffle, PowerUpConstants.PowerUpUndo], later.App.Scenes.Current!.Container.Get<PowerUpsUnlockerProvider>().AllUnlockers
            .Where(unlocker => ((PowerUpUnlocker)unlocker).WasUnlocked).Select(unlocker => unlocker.Type).Order());

        using var anew = later.Restart();
        Plugins.Registered["com.halvark.commandline.CommandLine"] = new() { ["get"] = a => a[0] is "clear_save" ? "" : null };
        // No time passes between Start and the check, so the save has to be cleared during the
        // start itself.
        anew.Start(ProjectScene.Recipe);
        Assert.Equal((0, false), (anew.App.Scenes.Lasting.Container.Get<IRecords>().MaxLevelNumberWon, anew.App.Preferences.Has("item")));
    }

    [Theory]
    [InlineData("golden_tiles")]
    [InlineData("level_express")]
    public void The_sandbox_shows_an_event_and_nothing_that_a_level_brings(string kind)
    {
        using var host = new TestHost();
        SeenTutorials.AcceptTerms(host);
        Plugins.Registered["com.halvark.commandline.CommandLine"] = new() { ["get"] = a => a[0] switch { "ui_sandbox" => kind, "start_from_level" => "2", _ => null } };
        host.Start(ProjectScene.Recipe);
        host.Advance(12);
        var screens = host.App.Scenes.Current!.Container.Get<INavigation>();
        foreach (var (button, shown) in new[]
        {
            ("Win", typeof(ResultScreen)), ("Lose", typeof(ResultScreen)), ("Intro", typeof(LiveOpsEventIntroOverlayScreen)), ("Goals", typeof(LiveOpsEventProgressionScreen)),
            ("Give up", typeof(LiveOpsEventConfirmationScreen)),
        })
        {
            // Every round must begin on the sandbox, so a screen left open by the round before
            // fails here and not at some later click.
            var sandbox = Assert.IsType<UISandboxScreen>(screens.Stack[^1]);
            host.Click(sandbox.Object.Below<HalvarkButton>().Single(it => it.Object.Name == button).Object);
            host.Advance(1);
            Assert.IsType(shown, screens.Stack[^1]);
            Assert.Contains(screens.Stack[^1].Object.Below<LiveOpsEventProgressBar>(), bar => bar.Object.IsShown);
            // The results close by themselves.
            host.Advance(6);
            // A result has gone by now, but the event screens stay until popped. Without the
            // comparison the sandbox itself would be popped after a result.
            if (screens.Stack[^1] != sandbox) screens.Pop().Forget();
            host.Advance(1);
        }

        // Starting from level 2 made this 1. It is still 1 after "Win" was pressed, so a win in
        // the sandbox does not count as progress.
        Assert.Equal(1, host.App.Scenes.Lasting.Container.Get<IRecords>().MaxLevelNumberWon);
    }
}
