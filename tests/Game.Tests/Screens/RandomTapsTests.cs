using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

public class RandomTapsTests
{
    const int MostTries = 40;

    /// <summary>A logged exception fails the test by itself.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Whatever_is_tapped_and_whenever_the_way_home_and_into_the_next_level_stays_open(int seed)
    {
        var random = new Random(seed);
        using var host = new TestHost(new() { Seed = seed });
        host.App.Preferences.Set("tiles_last_level_won", random.Next(100));
        host.Start(ProjectScene.Recipe);
        host.Advance(4);
        for (var taps = 0; taps < 750; taps++) Tap(host, random);

        GoHome(host, random);
        Assert.False(Get<GamePause>(host).IsPaused);
        var blocks = Get<Blocks>(host);
        Assert.False(blocks.MapCameraBlock.IsBlocked || blocks.CoinBalanceUpdateBlock.IsBlocked);
        var coins = Get<IInventory>(host).GetItemCount(InventoryItemIds.Coins);
        Assert.All(host.App.Scenes.Current!.Root.Below<CoinsBalanceBar>(), bar => Assert.Equal(coins, bar.Count));

        host.Click(host.App.Scenes.Current.Root.Below<ButtonVisuals>().First().Object);
        host.Advance(12);
        Assert.Equal(TileGameScenes.GameScene, host.App.Scenes.Current.Name);
    }

    /// <summary>Anywhere, for any time; now and then with the back key, another window or a frame that takes long.</summary>
    static void Tap(TestHost host, Random random)
    {
        host.Press(new Vector2(random.Next(host.App.Screen.Size.X), random.Next(host.App.Screen.Size.Y)));
        if (random.Next(10) == 0) host.Advance(0.2);
        host.Release();
        if (random.Next(50) == 0) host.Press(Key.Escape);
        if (random.Next(100) == 0) host.Pause(true);
        if (random.Next(10) == 0) host.Frame(0.3);
        host.Advance(Math.Pow(random.NextDouble(), 4));
        host.Pause(false);
    }

    /// <summary>By the back key, the settings of a level, or any button where neither leads on.</summary>
    static void GoHome(TestHost host, Random random)
    {
        var timesHome = 0;
        for (var tries = 0; tries < MostTries; tries++)
        {
            host.Advance(5);
            var screens = Get<INavigation>(host).Stack;
            timesHome = screens is [HomeScreen] ? timesHome + 1 : 0;

            // Prizes may still come.
            if (timesHome == 3) return;
            if (timesHome > 0) continue;
            if (screens is [.., GameScreen or PowerUpUnlockScreen or MainTutorialScreen]) Get<GameProcess>(host).ExitGame("Settings").Forget();
            else if (tries % 2 == 0) host.Press(Key.Escape);
            else ClickAnyButton(host, random);
        }

        Assert.Fail($"No way home from {string.Join(", ", Get<INavigation>(host).Stack.Select(screen => screen.GetType().Name))}.");
    }

    static void ClickAnyButton(TestHost host, Random random)
    {
        // A film lies over all screens.
        SceneObject[] places = [host.App.Scenes.Lasting.Root, .. Get<INavigation>(host).Stack.TakeLast(1).Select(screen => screen.Object)];
        var buttons = places.Select(place => place.Below<Button>().Where(button => button.Object.IsShown).ToArray()).FirstOrDefault(found => found.Length > 0, []);
        if (buttons.Length == 0) return;
        try
        {
            host.Click(buttons[random.Next(buttons.Length)].Object);
        }
        catch (TestFailure)
        {
            // Something lies over it; another one will do.
        }
    }

    static T Get<T>(TestHost host) => host.App.Scenes.Current!.Container.Get<T>();
}
