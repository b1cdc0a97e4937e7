/*
 * Compares opening a map of 20 levels with one of 1,000, and measures dragging across the long
 * one. Open rewrites chapters and records in a running game, loads the meta scene and runs frames
 * until its levels appear. Drag then strokes over the open map. Both get their frames from
 * FrameBenchmark.Play, which times them.
 */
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

    public static void MeasureOpening()
    {
        // Each size gets a host of its own, so the second map does not start from the scenes or
        // records of the first.
        using (var host = NewHost()) Print("20", Open(host, chapters: 1, levels: 20));
        using (var host = NewHost()) Print("1,000", Open(host, ChaptersCount, LevelsInChapter));

        static void Print(string levels, (double All, double Longest) milliseconds)
        {
            Figures.Print($"opening a map of {levels} levels", milliseconds.All, "ms", 500);
            Figures.Print("  its longest frame", milliseconds.Longest, "ms", 400);
        }
    }

    public static void MeasureDragging()
    {
        using var host = NewHost();
        // Only the open map is wanted here, so its times are dropped.
        Open(host, ChaptersCount, LevelsInChapter);
        FrameBenchmark.Play(host, frame => Drag(host, frame));
    }

    static TestHost NewHost() => new(new() { WorksBesideFrames = true });

    /// <summary>The milliseconds from the scene's switch until the levels are drawn, with all of their pictures.</summary>
    static (double All, double Longest) Open(TestHost host, int chapters, int levels)
    {
        host.Start(ProjectScene.Recipe);
        host.Advance(4);
        var container = host.App.Scenes.Current!.Container;
        var config = container.Get<ITileGameChapterLevelManager>().ChaptersConfig!;
        // Chapters beyond the configured ones take their Config in turn: with three configured,
        // the fourth (i = 3) gets that of the first. The new list is complete before it replaces
        // the one it reads from.
        config.Chapters = [.. Enumerable.Range(0, chapters).Select(i => new TileGameChapterConfig
        {
            Id = i + 1,
            LevelsCount = levels,
            Config = config.Chapters![i % config.Chapters.Count].Config,
        })];
        config.Initialize();
        // All levels but the last count as won, 999 of 1,000, and the unlocking of the last as
        // already shown.
        var records = container.Get<Records>();
        (records.MaxLevelNumberWon, records.LastLevelUnlockShown) = (chapters * levels - 1, chapters * levels);

        var (all, longest) = (0.0, 0.0);
        FrameBenchmark.Play(host, frame =>
        {
            // Kept to notice the switch: frames are counted until another scene is current, and
            // then until it has a level node.
            var before = host.App.Scenes.Current;
            host.App.Scenes.Load(TileGameScenes.MetaScene).Forget();
            while (host.App.Scenes.Current == before) Add();
            while (!Find<LevelNode>(host).Any()) Add();
            // One more frame is counted after the nodes are found; the 120 that follow are not.
            Add();
            for (var i = 0; i < 120; i++) frame();

            void Add()
            {
                var milliseconds = frame();
                // A frame shorter than 1/60 second counts in full, as if a display had to wait for
                // it: 5 ms adds 16.7, 40 ms adds 40. The longest frame keeps its real time.
                all += Math.Max(milliseconds, FrameBenchmark.FrameMilliseconds);
                longest = Math.Max(longest, milliseconds);
            }
        });
        return (all, longest);
    }

    /// <summary>From the last level down to the first one and back.</summary>
    static void Drag(TestHost host, Func<double> frame)
    {
        var map = host.App.Scenes.Current!.Root.Below<ProgressionMap>().Single();
        var (times, most) = (new List<double>(), 0);
        // Four sweeps warm up before memory is read. As Sweep clears the times, only the fifth
        // enters the median, while the highest count is taken over all five.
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
            // Seven steps of 100 lead from 150 to 850, and the stroke back runs the same way
            // reversed, so the finger covers the same stretch in both directions.
            Stroke(from: 150, DragSpeed);
            Stroke(from: 850, -DragSpeed);
        }

        void Stroke(int from, int speed)
        {
            var x = host.App.Screen.Size.X / 2;
            // NaN equals nothing, so the first stroke always happens. The loop ends once a whole
            // stroke leaves the focus where it was, which means the end of the map is reached.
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
