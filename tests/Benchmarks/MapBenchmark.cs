using System.Numerics;
using Engine;
using Tiles;

namespace Benchmarks;

/// <summary>A map of 1,000 levels opens and moves like a short one.</summary>
static class MapBenchmark
{
    const int ChaptersCount = 20;
    const int LevelsInChapter = 50;

    /// <summary>Pixels that a fast finger moves in a frame.</summary>
    const int DragSpeed = 100;

    public static void Run()
    {
        var options = new TestOptions { WorksBesideFrames = true };
        using (var host = new TestHost(options)) Figures.Print("opening a map of 20 levels", Open(host, chapters: 1, levels: 20), "ms", 300);
        using (var host = new TestHost(options))
        {
            Figures.Print("opening a map of 1,000 levels", Open(host, ChaptersCount, LevelsInChapter), "ms", 300);
            FrameBenchmark.Play(host, frame => Drag(host, frame));
        }
    }

    /// <summary>The milliseconds from the scene's switch until the levels are there.</summary>
    static double Open(TestHost host, int chapters, int levels)
    {
        host.Start(ProjectScene.Recipe);
        host.Advance(4);
        var container = host.App.Scenes.Current!.Container;
        var config = container.Get<ITileGameChapterLevelManager>().ChaptersConfig!;
        config.Chapters = [.. Enumerable.Range(0, chapters).Select(i => new TileGameChapterConfig
        {
            Id = i + 1,
            LevelsCount = levels,
            Config = config.Chapters![i % config.Chapters.Count].Config,
        })];
        config.Initialize();
        var records = container.Get<Records>();
        (records.MaxLevelNumberWon, records.LastLevelUnlockShown) = (chapters * levels - 1, chapters * levels);

        // As after a game: its pictures were painted when the program started.
        Switch();
        return Switch();

        double Switch()
        {
            var milliseconds = 0.0;
            FrameBenchmark.Play(host, frame =>
            {
                var before = host.App.Scenes.Current;
                host.App.Scenes.Load(TileGameScenes.MetaScene).Forget();
                do milliseconds = Math.Max(frame(), FrameBenchmark.FrameMilliseconds);
                while (host.App.Scenes.Current == before);
                while (!Find<LevelNode>(host).Any()) milliseconds += Math.Max(frame(), FrameBenchmark.FrameMilliseconds);
                for (var i = 0; i < 120; i++) frame();
            });
            return milliseconds;
        }
    }

    /// <summary>From the last level down to the first one and back.</summary>
    static void Drag(TestHost host, Func<double> frame)
    {
        var map = host.App.Scenes.Current!.Root.Below<ProgressionMap>().Single();
        var (times, most) = (new List<double>(), 0);
        for (var i = 0; i < 4; i++) Sweep();
        var memory = GC.GetTotalMemory(forceFullCollection: true);
        Sweep();

        times.Sort();
        Figures.Print("our own work while it is dragged", times[times.Count / 2], "ms", 2);
        Figures.Print("levels and things shown at once", most, "", 300);
        Figures.Print("memory that this takes", (GC.GetTotalMemory(forceFullCollection: true) - memory) / 1e3, "kB", 500);

        void Sweep()
        {
            times.Clear();
            Stroke(from: 150, DragSpeed);
            Stroke(from: 850, -DragSpeed);
        }

        void Stroke(int from, int speed)
        {
            var x = host.App.Screen.Size.X / 2;
            for (var before = float.NaN; before != map.Model.FocusPosition.Y;)
            {
                before = map.Model.FocusPosition.Y;
                host.Press(new Vector2(x, from));
                for (var i = 1; i <= 7; i++)
                {
                    host.Move(new Vector2(x, from + i * speed));
                    times.Add(frame());
                }

                host.Release();
                most = Math.Max(most, Find<LevelNode>(host).Count() + Find<MapSegmentElement>(host).Count());
            }
        }
    }

    static IEnumerable<T> Find<T>(TestHost host) where T : Component => host.App.Scenes.Current!.Root.Below<T>();
}
