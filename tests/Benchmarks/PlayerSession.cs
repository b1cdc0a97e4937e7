using System.Diagnostics;
using System.Globalization;
using Desktop;
using Engine;
using Tiles;

namespace Benchmarks;

/// <summary>
/// The whole program as players start it, in a real window and in real time: from its start into the settings, home
/// again and into a level. An eager player taps all the time, so that each figure ends with the first tap that counts.
/// Prints the name and the value of each figure.
/// </summary>
sealed class PlayerSession
{
    const double SecondsBetweenTaps = 0.05;

    /// <summary>A level takes longer than that, and the game forgets the pictures of the map meanwhile.</summary>
    const double SecondsInLevel = 11;

    const double SecondsToRest = 4;
    const double SecondsIdle = 3;

    /// <summary>What covers a button for so long is a popup that wants to be sent away.</summary>
    const double SecondsCovered = 2;

    readonly DateTime processStart = Process.GetCurrentProcess().StartTime;
    readonly App app;
    WatchedWindow window = null!;

    PlayerSession(Int2 size) => app = new(
        new() { Title = "Tiles", Folder = "tiles", WindowSize = size }, RealDevices.Create() with { OpenWindow = options => window = new(new SdlWindow(options)) });

    double Now => (DateTime.Now - processStart).TotalSeconds;

    public static void Run() => Run(new(540, 960), session => session.Play());

    /// <summary>A whole level instead, in a window that fills a large display: more has to be painted there.</summary>
    public static void RunLarge() => Run(new(1080, 1920), session => session.Win());

    static void Run(Int2 size, Func<PlayerSession, Task> play)
    {
        // Events come on some days of the week only, and bring popups and sparkling tiles.
        File.WriteAllText(Path.Combine(AppContext.BaseDirectory, "content", "server", "liveops", "events.json"), "[]");
        var session = new PlayerSession(size);
        StandIns.Start([]);
        session.app.Post(() => play(session).Forget());
        session.app.Run(ProjectScene.Recipe);
    }

    async Task Play()
    {
        await Wait.Until(() => window.IsShown);
        Print("first-frame", Now);
        await TapUntil("Settings", Finds<SettingsScreen>);
        Print("first-tap", Now);
        window.Press(Key.Escape);
        await MeasureIdle("home");

        window.TakeFrames();
        Print("first-tile", await ReachFirstTile());
        PrintLongestFrame("longest-frame");
        await MeasureIdle("level");
        window.Close();
    }

    async Task Win()
    {
        await Wait.Until(Finds<HomeScreen>);
        await ReachFirstTile();
        await Wait.Seconds(SecondsInLevel);

        window.TakeFrames();
        app.Scenes.Current!.Container.Get<GameModel>().Game!.ForceWinGame();
        await TapUntil("Map", Finds<HomeScreen>);
        await Wait.Seconds(SecondsToRest);
        PrintLongestFrame("longest-frame-home");
        window.Close();
    }

    /// <summary>The seconds from Play to the first tile that goes into the hand, without those in which boosters can be chosen.</summary>
    async Task<double> ReachFirstTile()
    {
        var (start, choosing) = (Now, 0.0);
        await TapUntil("Play", () => !Finds<HomeScreen>());
        while (app.Scenes.Current!.Name != TileGameScenes.GameScene || app.Scenes.Current.Container.Get<GameModel>().Game is not { Hand.Tiles.Count: > 0 })
        {
            if (Finds<PopupSelectBooster>())
            {
                var since = Now;
                await TapUntil("Play", () => !Finds<PopupSelectBooster>());
                choosing += Now - since;
            }

            TapTile();
            await Wait.Seconds(SecondsBetweenTaps);
        }

        return Now - start - choosing;
    }

    /// <summary>Processor time of all threads, in percent of a core. Without a graphics card some of them draw: they are told apart.</summary>
    async Task MeasureIdle(string place)
    {
        await Wait.Seconds(SecondsToRest);
        var (before, garbage) = (ThreadSeconds(), GC.GetTotalAllocatedBytes());
        await Wait.Seconds(SecondsIdle);
        var (own, drawing) = (0.0, 0.0);
        foreach (var (thread, (seconds, draws)) in ThreadSeconds())
        {
            var worked = seconds - before.GetValueOrDefault(thread).Seconds;
            if (draws) drawing += worked;
            else own += worked;
        }

        Print($"{place}-work", 100 * own / SecondsIdle);
        Print($"{place}-all", 100 * (own + drawing) / SecondsIdle);
        Print($"{place}-garbage", (GC.GetTotalAllocatedBytes() - garbage) / 1e3 / SecondsIdle);
    }

    /// <summary>
    /// Of each thread, since some end in between. The one on which the runtime improves new code is left out: that ends by itself,
    /// but only after a minute or so.
    /// </summary>
    static Dictionary<string, (double Seconds, bool Draws)> ThreadSeconds()
    {
        var threads = new Dictionary<string, (double, bool)>();
        foreach (var thread in Directory.GetDirectories("/proc/self/task"))
        {
            try
            {
                var seconds = double.Parse(File.ReadAllText(thread + "/schedstat").Split(' ')[0], CultureInfo.InvariantCulture) / 1e9;
                var name = File.ReadAllText(thread + "/comm");
                if (!name.StartsWith(".NET Tiered", StringComparison.Ordinal)) threads[thread] = (seconds, name.StartsWith("llvmpipe", StringComparison.Ordinal));
            }
            catch (IOException)
            {
                // It has ended.
            }
        }

        return threads;
    }

    void TapTile()
    {
        var view = app.Scenes.Current!.Root.Below<BaseTileView>().FirstOrDefault(view => view.Tile is { IsSelectable: true, IsOnBoard: true });
        if (view != null) window.Tap(app.Screen.ToWindow(app.Input.MiddleOf(view.Object)));
    }

    bool Finds<T>() where T : Component => app.Scenes.All.Any(scene => scene.Root.Below<T>().Any());

    /// <summary>Taps a button again and again, as soon as nothing covers it.</summary>
    async Task TapUntil(string button, Func<bool> isDone)
    {
        for (var covered = Now; !isDone(); await Wait.Seconds(SecondsBetweenTaps))
        {
            if (app.Scenes.Find(button) is { } found && app.Input.MiddleOf(found) is var middle && app.Input.HitsAt(middle) is [var front, ..] && front == found)
            {
                window.Tap(app.Screen.ToWindow(middle));
                covered = Now;
            }
            else if (Now > covered + SecondsCovered)
            {
                window.Press(Key.Escape);
                covered = Now;
            }
        }
    }

    void PrintLongestFrame(string name)
    {
        var frames = window.TakeFrames().Order().ToArray();
        Print(name, frames[^1] / frames[frames.Length / 2]);
    }

    static void Print(string what, double value) => Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{what} {value:0.000}"));
}
