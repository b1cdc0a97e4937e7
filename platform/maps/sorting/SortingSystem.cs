/*
 * Collects the map layers and has a Sorter number their contents for the grid camera whenever
 * enough time has gathered in Tick.
 */
using Halvark.Corvel.Parlo.Maps.Cameras;
using Halvark.Corvel.Parlo.Maps.GridObjects;

namespace Halvark.Corvel.Parlo.Maps.Sorting;

/// <summary>Sorts the map a few times a second.</summary>
public sealed class SortingSystem(GridCamera gridCamera)
{
    const int SortsPerSecond = 6;
    const float SortTime = 1f / SortsPerSecond;

    readonly Sorter sorter = new();
    readonly List<MapLayer> mapLayers = [];
    /// <summary>
    /// Starts full, so that the first tick sorts already.
    /// </summary>
    float sortElapsed = SortTime;

    public void AddLayer(MapLayer layer) => mapLayers.Add(layer);

    public void Tick(float deltaTime)
    {
        sortElapsed += deltaTime;
        if (sortElapsed < SortTime) return;
        sorter.Sort(mapLayers, gridCamera.Camera);
        // Time left over is dropped: with ticks of 0.1 seconds it sorts every 0.2, not every
        // 0.167.
        sortElapsed = 0;
    }
}
