using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects;
using Halvark.Corvel.Parlo.Maps.Utilities;

namespace Halvark.Corvel.Parlo.Maps.Core;

/// <summary>The layers of a map. A layer stays under the floor on which it lay when it was added.</summary>
public sealed class GridLookup
{
    readonly List<MapLayer> mapLayers = [];
    readonly OrderedDictionary<float, List<MapLayer>> mapLayersOnFloor = [];

    public IReadOnlyList<MapLayer> MapLayers => mapLayers;

    /// <summary>The floors stand in the order in which they came.</summary>
    public IReadOnlyDictionary<float, List<MapLayer>> MapLayersOnFloor => mapLayersOnFloor;

    public void AddLayer(MapLayer mapLayer)
    {
        mapLayers.Add(mapLayer);
        var floor = mapLayer.Floor;
        if (!mapLayersOnFloor.TryGetValue(floor, out var layers)) mapLayersOnFloor.Add(floor, layers = []);
        if (!layers.Contains(mapLayer)) layers.Add(mapLayer);
    }

    /// <summary>Adds what stands on the cell to the results.</summary>
    public void GetMapObjects(GridPosition gridPosition, List<MapObject> results, bool allFloors)
    {
        foreach (var mapLayer in mapLayers)
            if (allFloors || MapUtilities.FloorEquals(mapLayer.Floor, gridPosition.Floor)) mapLayer.GetMapObjects(gridPosition, results);
    }
}
