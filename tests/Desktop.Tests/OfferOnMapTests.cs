/*
 * Starts the game against a loopback server with fourteen levels won and waits until a
 * LiveOpsCreativeScreen opens over the map. While it is open the game must be paused and the tiles
 * blocked; after Escape both must be lifted again and HomeScreen must be the top of the stack.
 */
using Engine;
using Halvark.UI;
using Tiles;

namespace Desktop.Tests;

public class OfferOnMapTests
{
    [Fact]
    public void A_popup_of_the_server_opens_over_the_map_and_leaves_nothing_behind()
    {
        using var game = new ServedGame();
        game.Host.App.Preferences.Set("tiles_last_level_won", 14);
        game.Host.App.Preferences.Set("TilesMapLastLevelUnlockShown", 15);
        game.Start(ProjectScene.Recipe);
        var popup = Await<LiveOpsCreativeScreen>();
        Assert.True(Get<GamePause>().IsPaused);
        Assert.True(Get<Blocks>().TileInputBlocks.AllTilesBlock.IsBlocked);

        game.Host.Advance(1);
        game.Host.Press(Key.Escape);
        game.Host.Advance(2);
        Assert.True(popup.CloseTask.IsCompleted);
        Assert.False(Get<GamePause>().IsPaused);
        Assert.False(Get<Blocks>().TileInputBlocks.AllTilesBlock.IsBlocked);
        Assert.IsType<HomeScreen>(Get<INavigation>().Stack[^1]);

        T Get<T>() => game.Host.App.Scenes.Current!.Container.Get<T>();

        T Await<T>() where T : Component
        {
            // A hundred steps of 0.2 make 20 seconds of the host's time. The scene is looked up
            // anew at each step because Start returns before the popup is there.
            for (var i = 0; i < 100; i++)
            {
                game.Host.Advance(0.2);
                if (game.Host.App.Scenes.Current?.Root.Below<T>().FirstOrDefault() is { } found) return found;
            }

            throw new TestFailure($"{typeof(T).Name} did not open. {string.Join('\n', game.Errors)}");
        }
    }
}
