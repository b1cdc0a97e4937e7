/*
 * Checks the order of steps when one scene gives way to another, and the way back to the map when
 * that fails. Create registers three scenes and builds a loader whose transition, scene events and
 * change event write into the shared list of steps. The tests let time pass and then compare that
 * list with the navigation block and the active scene.
 */
using Engine;

namespace Tiles.Tests;

public class SceneLoaderTests
{
    readonly List<string> steps = [];

    [Fact]
    public void The_screen_stays_covered_until_the_new_scene_shows_something()
    {
        using var host = new TestHost();
        var (loader, appEvents, blocks) = Create(host);
        var load = loader.LoadScene(TileGameScenes.GameScene, showTransition: true, new());
        host.Advance(1);
        // The game scene is loaded here but has not reported a rendered screen, so there is no
        // "release" yet and navigation stays blocked.
        Assert.Equal(["show", "hold", "changing", "EmptyScene", "GameScene"], steps);
        Assert.True(blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.IsBlocked);

        appEvents.TryInvokeFirstScreenRendered();
        host.Complete(load);
        Assert.Equal("release", steps[^1]);
        Assert.Equal((false, false, "GameScene"), (blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.IsBlocked, loader.IsDuringTransition, loader.ActiveScene));
    }

    /// <summary>
    /// In the first case building the game scene throws. With null it loads but never reports a
    /// rendered screen, so the loader has to give up waiting by itself, within the 30 seconds
    /// allowed. Both end on the map with the cover released.
    /// </summary>
    [Theory]
    [InlineData(TileGameScenes.GameScene)]
    [InlineData(null)]
    public void A_scene_that_fails_or_shows_nothing_leads_back_to_the_map(string? failingScene)
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var (loader, _, blocks) = Create(host, failingScene);
        host.Complete(loader.LoadScene(TileGameScenes.GameScene, showTransition: true, new()), within: 30);
        Assert.Equal((TileGameScenes.MetaScene, TileGameScenes.MetaScene), (host.App.Scenes.Current!.Name, loader.ActiveScene));
        Assert.Equal("release", steps[^1]);
        Assert.False(blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.IsBlocked);
    }

    (TileGameSceneLoader Loader, AppEvents AppEvents, Blocks Blocks) Create(TestHost host, string? failingScene = null)
    {
        host.Frame(0);
        foreach (var name in new[] { TileGameScenes.EmptyScene, TileGameScenes.MetaScene, TileGameScenes.GameScene })
            host.App.Scenes.Register(new(name, _ => name == failingScene ? throw new InvalidDataException(name) : new NoBindings()));
        var appEvents = new AppEvents();
        var blocks = new Blocks(new(), new(), new());
        appEvents.NewSceneLoaded += name =>
        {
            steps.Add(name);
            // The map reports its first screen at once, otherwise the way back would wait for it
            // too. The game scene is left silent so that a test can choose the moment.
            if (name == TileGameScenes.MetaScene) appEvents.TryInvokeFirstScreenRendered();
        };
        var loader = new TileGameSceneLoader(new Transition(steps), host.App.Scenes, new(), appEvents, blocks, new([]), new(), new TileGameAdManager());
        loader.SceneChanging += () => steps.Add("changing");
        return (loader, appEvents, blocks);
    }

    /// <summary>
    /// Its waits are already complete, so the time that passes in a test is due to the loader and
    /// not to an animation.
    /// </summary>
    sealed class Transition(List<string> steps) : ITransitionsView
    {
        public void Show() => steps.Add("show");

        public void StopOnIdle(bool stop) => steps.Add(stop ? "hold" : "release");

        public Task WaitForMidPoint() => Task.CompletedTask;

        public Task WaitForEndPoint() => Task.CompletedTask;
    }
}
