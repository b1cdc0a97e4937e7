/*
 * Times the sorter on a map of 1,000 objects, first with a hard reset in each pass and then while
 * 50 of them change place. Run builds the scene and sets up the camera before anything is sorted.
 * Both measurements share one sorter and go through Measure, which prints the median.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps;
using Halvark.Corvel.Parlo.Maps.Cameras;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.Sorting;
using Halvark.Corvel.Parlo.Maps.Sorting.Behaviours;
using Stopwatch = System.Diagnostics.Stopwatch;

namespace Benchmarks;

/// <summary>A crowded grid map, all of it on the screen, through which a few walk.</summary>
static class SortingBenchmark
{
    const int Side = 32;
    const int ObjectsCount = 1000;
    const int WalkersCount = 50;
    const int PassesCount = 300;

    public static void Run()
    {
        using var host = new TestHost(new() { View = new(960, 960) });
        host.Frame(0.1);
        var camera = new GridCamera();
        var layer = new MapLayer { Width = Side, Depth = Side };
        // The objects fill the grid row by row: number 999 stands at x 7 in row 31, the last one.
        var things = Enumerable.Range(0, ObjectsCount).Select(i => MakeThing(i % Side, i / Side)).ToArray();
        host.App.Scenes.Lasting.Root.Add(new SceneObject("Map")
        {
            Children = [new("Camera") { Components = [new Camera(), camera] }, new("Layer") { Components = [layer], Children = things }],
        });
        camera.Initialize(new GridSettings());
        camera.WorldPosition = new Vector3(Side / 2, 0, Side / 2);
        camera.Camera.Size = Side;

        var sorter = new Sorter();
        Measure("sorting 1,000 map objects anew", () => sorter.Sort([layer], camera.Camera, hardReset: true));
        var step = 0;
        Measure("sorting them while 50 of them walk", () =>
        {
            step++;
            // Every twentieth object walks along its own row and starts again at the edge. Object
            // 40 begins at x 8 in row 1 and is at x 9 after the first step. The last index is 980,
            // so more walkers need a smaller stride.
            for (var i = 0; i < WalkersCount; i++) things[i * 20].Position = new((i * 20 + step) % Side, 0, i * 20 / Side);
            sorter.Sort([layer], camera.Camera);
        });
    }

    static void Measure(string what, Action sort)
    {
        var times = new double[PassesCount];
        // The passes with a negative number run untimed, so that code still being compiled and
        // first-time work stay out of the figures.
        for (var i = -PassesCount; i < PassesCount; i++)
        {
            var before = Stopwatch.GetTimestamp();
            sort();
            if (i >= 0) times[i] = Stopwatch.GetElapsedTime(before).TotalMilliseconds;
        }

        Array.Sort(times);
        Figures.Print(what, times[PassesCount / 2], "ms", 1);
    }

    static SceneObject MakeThing(int x, int y)
    {
        var group = new SortGroup();
        return new("Thing")
        {
            Position = new(x, 0, y),
            Components = [group, new MapObjectBlank { LeftBack = 1, LeftFront = 1, RightFront = 1, RightBack = 1 }, new Sortable { SortingGroup = group }],
        };
    }
}
