using System.Diagnostics;
using Engine;
using Halvark.Corvel.Parlo.Maps;
using Halvark.Corvel.Parlo.Maps.Core;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.Navigation;

namespace Benchmarks;

/// <summary>A walker on a grid map sets off in the frame in which it is sent: from one corner to the far side of open ground.</summary>
static class PathBenchmark
{
    const int Searches = 50;

    public static void Run()
    {
        foreach (var algorithm in Enum.GetValues<GridSettings.PathfindingAlgorithms>())
        {
            Measure(algorithm, size: 100, target: 2);
            Measure(algorithm, size: 480, target: 60);
        }
    }

    static void Measure(GridSettings.PathfindingAlgorithms algorithm, int size, double target)
    {
        var layer = new MapLayer { Width = size, Depth = size };
        _ = new SceneObject { Components = [layer] };
        var lookup = new GridLookup();
        lookup.AddLayer(layer);
        var navigation = new NavigationSystem(lookup, algorithm);
        navigation.Populate();

        // The way to the other corner is the longest for one search, a slanting one for the other.
        var (path, slowest) = (new List<GridPosition>(size * 2), 0.0);
        SearchAll();
        var garbage = GC.GetAllocatedBytesForCurrentThread();
        SearchAll();
        garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;

        Figures.Print($"{algorithm} over {size} x {size} cells", slowest, "ms", target);
        Figures.Print("garbage of these searches", garbage, "bytes", 0);

        void SearchAll() => slowest = Math.Max(Search(y: size / 2), Search(y: size - 1));

        double Search(int y)
        {
            var before = Stopwatch.GetTimestamp();
            for (var i = 0; i < Searches; i++)
            {
                path.Clear();
                if (!navigation.TryGetPath(GridPosition.Zero, new(size - 1, y, 0), path)) throw new InvalidOperationException("There is no path.");
            }

            return Stopwatch.GetElapsedTime(before).TotalMilliseconds / Searches;
        }
    }
}
