/*
 * Runs the whole game through its start, its terms, its levels and restarts. Some tests start the
 * project scene on a bare host to watch the first seconds; the others use a running game and act
 * through its buttons and services. What should last is checked on a second host made by a
 * restart, and the time advanced in between lets screens and scenes change.
 */
using System.Runtime.CompilerServices;
using Engine;
using Halvark;

namespace Tiles.Tests;

/// <summary>The whole game, from its first frame on.</summary>
public class StartupTests
{
    [Fact]
    public void The_splash_screen_covers_the_start_until_the_map_is_there()
    {
        using var host = new TestHost();
        host.Start(ProjectScene.Recipe);
        host.Advance(0.5);
        // The splash screen belongs to the lasting scene, so it can cover the change of the
        // current scene beneath it.
        Assert.Single(host.App.Scenes.Lasting.Root.Below<SplashScreen>());

        host.Advance(4);
        Assert.Empty(host.App.Scenes.Lasting.Root.Below<SplashScreen>());
        Assert.Single(host.App.Scenes.Current!.Root.Below<HomeScreen>());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_terms_come_back_until_they_are_accepted(bool accepts)
    {
        using var host = new TestHost();
        host.Start(ProjectScene.Recipe);
        host.Advance(6);
        var terms = host.App.Scenes.Lasting.Root.Below<PPTCScreen>().Single();
        // Escape closes the screen as well, but with the result false, and then the terms must
        // return after the restart.
        if (accepts) host.Click(terms.Object.Below<Halvark.UI.HalvarkButton>().Single().Object);
        else host.Press(Key.Escape);
        host.Advance(1);
        Assert.Equal(accepts, terms.CloseTask.Result);

        using var again = host.Restart();
        again.Start(ProjectScene.Recipe);
        again.Advance(6);
        Assert.Equal(!accepts, again.App.Scenes.Lasting.Root.Below<PPTCScreen>().Any());
    }

    [Fact]
    public void Settings_cannot_keep_the_splash_screen_for_ever()
    {
        using var game = new RunningGame();
        // The override is set before the restart, so that the next start reads it. The splash
        // screen must be gone within 30 seconds although the settings ask for the largest int.
        SDK.RemoteConfig.SetLocalOverrides("""{ "splash_screen": { "duration_min": 2147483647, "duration_max": 2147483647 } }""");
        using var again = game.Restart();
        again.Advance(30);
        Assert.IsType<HomeScreen>(again.TopScreen);
    }

    [Fact]
    public void Levels_are_played_one_after_the_other_and_stay_won()
    {
        using var game = new RunningGame();
        game.OpenLevel();
        foreach (var level in new[] { 1, 2 })
        {
            Assert.Equal(level, game.Get<IGameModel>().LevelNumber);
            game.WinLevel();
            Assert.Equal(level, game.Get<Records>().MaxLevelNumberWon);
            // A win moves on how far levels are to be downloaded, and the manager must have been
            // told the same number as the helper works out.
            Assert.Equal(game.Get<TileGameChapterLevelManagerHelper>().DownloadTillLevelNumber, game.Get<ITileGameChapterLevelManager>().DownloadTillLevelNumber);
            game.Click("Next");
            game.Advance(6);
            // The next level is opened without boosters, which brings the loop back to a running
            // game for the check of the level number.
            game.TakeNoBoosters();
        }

        // The map first shows what was won.
        using var again = game.Restart();
        again.Advance(4);
        again.OpenLevel();
        Assert.Equal(3, again.Get<IGameModel>().LevelNumber);
    }

    /// <summary>
    /// Lets an untouched level run for 0.2 seconds and accepts no allocation at all, so even a
    /// small one made in each frame fails here.
    /// </summary>
    [Fact]
    public void A_level_at_rest_leaves_no_garbage()
    {
        using var game = new RunningGame((_, level) => level == 30);
        game.OpenLevel();
        Assert.Equal(0, Garbage.Of(() => game.Advance(0.2)));
    }

    [Fact]
    public void Levels_that_were_left_are_forgotten()
    {
        using var game = new RunningGame();
        // The list is built at once, so the three games are over before a fourth is opened. That
        // one replaces whatever is kept of the latest game, which might otherwise still hold the
        // third.
        var scenes = Enumerable.Range(0, 3).Select(_ => PlayAndLeave()).ToList();
        game.OpenLevel();

        GC.Collect();
        Assert.DoesNotContain(scenes, scene => scene.IsAlive);

        // Without inlining, no local or temporary of this method can linger in the test's own
        // frame and keep a finished game alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference PlayAndLeave()
        {
            game.OpenLevel();
            // A tapped tile makes sure that the game has really been played before it is left.
            game.Click(game.Find<BaseTileView>().Object);
            game.Advance(1);
            var scene = new WeakReference(game.Get<GameProcess>());
            game.Get<GameProcess>().ExitGame("Settings").Forget();
            game.Advance(5);
            return scene;
        }
    }

    [Fact]
    public void After_the_last_level_any_other_one_comes()
    {
        using var finished = new RunningGame();
        var last = finished.Get<ITileGameChapterLevelManager>().ChaptersConfig!.LevelsCount;
        // Winning everything before last + 1 includes the last level itself.
        finished.WinAllBefore(last + 1);

        using var game = finished.Restart();
        Assert.Equal("Play", game.Find<ButtonVisuals>().Label.Text);
        game.OpenLevel();
        game.Click("saga_map_complete/play_random");
        game.Advance(6);
        // The level is picked at random, so the test can only demand that it lies between 1 and
        // the last one.
        Assert.InRange(game.Get<IGameModel>().LevelNumber, 1, last);
    }
}
