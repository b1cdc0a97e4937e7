using System.Numerics;
using Engine;
using Halvark;
using Halvark.UI;
using Newtonsoft.Json.Linq;

namespace Tiles.Tests;

/// <summary>The whole game in its own window, as a player has it.</summary>
sealed class RunningGame : IDisposable
{
    readonly TestHost host;
    readonly Action<Container>? change;

    /// <param name="isNext">The first level that fits is the one behind the play button.</param>
    public RunningGame(Func<ITileGameChapterLevelManager, int, bool>? isNext = null, bool expectsExceptions = false)
        : this(new TestHost(new() { ExpectsExceptions = expectsExceptions }))
    {
        var levels = Get<ITileGameChapterLevelManager>();
        if (isNext != null) WinAllBefore(Enumerable.Range(1, levels.ChaptersConfig!.LevelsCount).First(level => isNext(levels, level)));
        host.Advance(4);
    }

    RunningGame(TestHost host, bool isNewPlayer = false, Action<Container>? change = null)
    {
        (this.host, this.change) = (host, change);
        if (isNewPlayer) SeenTutorials.AcceptTerms(host);
        else SeenTutorials.Remember(host);
        host.Start(change == null ? ProjectScene.Recipe : ProjectScene.Recipe with { Build = scene => new Changed(ProjectScene.Recipe.Build(scene), change) });
    }

    /// <summary>Somebody who comes to this level for the first time.</summary>
    /// <param name="level">The next one.</param>
    /// <param name="settings">What the server has said before.</param>
    public static RunningGame ForNewPlayer(int level = 1, string? settings = null)
    {
        var game = new RunningGame(new TestHost(), isNewPlayer: true);
        if (settings != null) SDK.RemoteConfig.NewValuesFetched(JObject.Parse(settings));
        if (level > 1) game.WinAllBefore(level);
        game.Advance(4);
        return game;
    }

    /// <summary>With other services in the place of those that live as long as the application.</summary>
    public static RunningGame With(Action<Container> change, int level, bool expectsExceptions = false, bool isNewPlayer = false, bool worksBesideFrames = false)
    {
        var game = new RunningGame(new TestHost(new() { ExpectsExceptions = expectsExceptions, WorksBesideFrames = worksBesideFrames }), isNewPlayer, change);
        game.WinAllBefore(level);
        game.Advance(4);
        return game;
    }

    /// <summary>For what only few tests do.</summary>
    public TestHost Host => host;

    public IReadOnlyList<string> OpenedLinks => host.OpenedLinks;
    public IReadOnlyList<LogLine> Log => host.Log;

    public bool TakesLinks { set => host.TakesLinks = value; }

    public INavigation Screens => Get<INavigation>();

    public UIScreenWithoutIntent TopScreen => Screens.Stack[^1];

    public T Get<T>() => (host.App.Scenes.Current ?? host.App.Scenes.Lasting).Container.Get<T>();

    public T Find<T>() where T : Component => FindAll<T>().First();

    public IEnumerable<T> FindAll<T>() where T : Component => host.App.Scenes.Current!.Root.Below<T>();

    public void Advance(double seconds) => host.Advance(seconds);

    public void Minimise(double seconds)
    {
        host.Pause(true);
        host.Advance(seconds);
        host.Pause(false);
    }

    /// <summary>One frame of any length.</summary>
    public void Frame(double seconds) => host.Frame(seconds);

    /// <summary>The map has shown it already.</summary>
    public void WinAllBefore(int level)
    {
        var records = Get<Records>();
        (records.MaxLevelNumberWon, records.LastLevelUnlockShown) = (level - 1, level);
    }

    public void OpenLevel()
    {
        Click(Find<ButtonVisuals>().Object);
        host.Advance(6);
        TakeNoBoosters();
    }

    /// <summary>Only new levels of the map offer them.</summary>
    public void TakeNoBoosters()
    {
        if (Screens.Stack.LastOrDefault() is not PopupSelectBooster) return;
        Click("Play");
        host.Advance(3);
    }

    /// <summary>Taps tiles as a sensible player would, and waits for what comes then.</summary>
    public void WinLevel()
    {
        PlayUntilWon();
        host.Advance(4);
    }

    /// <summary>Fills the hand with tiles that don't match.</summary>
    public void LoseLevel()
    {
        var played = Get<IGameModel>().Game!;
        while (played.State != GameStates.LossRevivable)
        {
            var held = played.Hand.Tiles.Select(tile => tile.TileIcon).ToList();
            var free = FindAll<BaseTileView>().Where(view => view.Tile is { IsOnBoard: true, HasTilesAbove: false });
            Click(free.MinBy(view => held.Count(icon => icon == view.Tile!.TileIcon))!.Object);
            host.Advance(0.4);
        }

        host.Advance(2);
        Assert.IsType<ResultScreen>(TopScreen);
    }

    public void PlayUntilWon()
    {
        var played = Get<IGameModel>().Game!;
        for (var moves = 0; played.IsActive && moves < 200; moves++)
        {
            // None is left while the last set flies.
            if (TestPlayer.Choose(played) is { } tile) Click(FindAll<BaseTileView>().Single(view => view.Tile == tile).Object);
            host.Advance(0.3);
        }

        Assert.Equal(GameStates.Victory, played.State);
    }

    /// <summary>Presses the button with this text, or of this name.</summary>
    public void Click(string button)
    {
        Click(TopScreen.Object.Below<HalvarkButton>().First(it => it.Object.Name == button && it.Object.IsShown).Object);
        host.Advance(0.6);
    }

    public void Click(SceneObject target) => host.Click(target);

    /// <summary>The first film is fetched some seconds after the start.</summary>
    public void WaitForAds()
    {
        for (var seconds = 0; seconds < 40 && !Get<ITileGameAdManager>().HasCachedRewardedVideo; seconds++) host.Advance(1);
    }

    /// <summary>Watches the film that runs until it can be closed.</summary>
    public void CloseAd(double seconds = 5.2)
    {
        host.Advance(seconds);
        Click(host.App.Scenes.Lasting.Root.Below<Button>().Last(button => button.Object.Name == "Close").Object);
        host.Advance(0.2);
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        const int steps = 8;
        host.Press(from);
        for (var i = 1; i <= steps; i++)
        {
            host.Move(Vector2.Lerp(from, to, i / (float)steps));
            host.Advance(0.02);
        }

        host.Release();
        host.Advance(0.02);
    }

    public void Press(Key key)
    {
        host.Press(key);
        host.Advance(0.6);
    }

    /// <summary>The player goes to another window, or comes back.</summary>
    public void Focus(bool on)
    {
        host.Focus(on);
        host.Frame(0);
    }

    public RunningGame Restart(bool killed = false, Action<Container>? change = null, TimeSpan later = default)
    {
        var again = new RunningGame(host.Restart(killed, later), isNewPlayer: true, change ?? this.change);
        again.Advance(4);
        return again;
    }

    /// <summary>A kill at any write of the deal leaves all of it or nothing; see <see cref="KillPoints.Check"/>.</summary>
    /// <param name="look">What the player of the next start has. It may play on before it looks.</param>
    public void KillAtEachWrite<T>(Action deal, Func<RunningGame, T> look, T before, T after) => KillPoints.Check(host, deal, options =>
    {
        using var next = new RunningGame(new TestHost(options), isNewPlayer: true, change);
        next.Advance(4);
        return look(next);
    }, before, after);

    public void Dispose() => host.Dispose();
}
