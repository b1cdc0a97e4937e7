/*
 * Holds the map objects of one layer and finds those that cover a cell. Contents are the direct
 * members, which get Tick and Initialize, while the flat list behind MapObjects also holds the
 * members of groups and serves the search. That list is a snapshot: after contents change,
 * RefreshMapObjects must run before the search sees it.
 */
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.Data.Utilities;
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Corvel.Parlo.Maps.GridObjects;

public sealed class MapLayer : GridObject, IGroup, IComparable<MapLayer>
{
    readonly List<MapObject> mapObjects = [];

    public GridObject Owner => this;

    /// <summary>Those directly below the layer, unless others are set.</summary>
    public IReadOnlyList<MapObject> Contents { get => field ??= MapObject.DirectlyBelow(Object); set; }

    /// <summary>Also those in groups, each group before its contents.</summary>
    public IReadOnlyList<MapObject> MapObjects => mapObjects;

    public void RefreshMapObjects()
    {
        mapObjects.Clear();
        Add(this);

        void Add(IGroup group)
        {
            foreach (var content in group.Contents)
            {
                mapObjects.Add(content);
                // The recursion has no guard, so a group must not contain itself, even indirectly.
                if (content is IGroup inner) Add(inner);
            }
        }
    }

    public void Tick(float deltaTime)
    {
        // Walked by index, since a foreach over a list would throw if a Tick changed it.
        for (var i = 0; i < Contents.Count; i++) Contents[i].Tick(deltaTime);
    }

    /// <summary>Adds what covers this cell, on any floor.</summary>
    public void GetMapObjects(GridPosition gridPosition, List<MapObject> results)
    {
        // The results may already hold finds from other layers, so duplicates are left out.
        foreach (var mapObject in mapObjects)
            if (mapObject.IsWithinBounds(gridPosition) && !results.Contains(mapObject)) results.Add(mapObject);
    }

    public int CompareTo(MapLayer? other) => other == null ? 1 : Floor.CompareTo(other.Floor);

    protected override void Initialized()
    {
        // Filled first, so that contents which search the layer while they initialize find it
        // complete.
        RefreshMapObjects();
        foreach (var content in Contents) content.Initialize();
    }
}
