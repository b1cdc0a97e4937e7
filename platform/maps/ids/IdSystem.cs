using System.Diagnostics.CodeAnalysis;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Corvel.Parlo.Maps.Ids;

// In here, so that it is not taken for the logger of the whole platform.
using Halvark.Corvel.Parlo.Core.Logging;

/// <summary>Finds the objects of a map by their id, in the order of their layers. One id may name many.</summary>
public sealed class IdSystem
{
    readonly Dictionary<Id, List<MapObject>> database = [];

    /// <summary>Takes in what lies directly on the layer: what is in a group is reached through the group.</summary>
    public void RegisterLayer(MapLayer layer)
    {
        foreach (var mapObject in layer.Contents)
            if (mapObject.Is<Identifiable>(out var identifiable)) Register(identifiable);
    }

    public bool TryGetMapObjects(Id? id, [NotNullWhen(true)] out IReadOnlyList<MapObject>? mapObjects) =>
        (mapObjects = id == null ? null : database.GetValueOrDefault(id)) != null;

    /// <summary>Adds to the list, and tells whether it then holds anything.</summary>
    public bool TryGetMapObjects(Id? id, List<MapObject> results)
    {
        if (TryGetMapObjects(id, out var mapObjects)) results.AddRange(mapObjects);
        return results.Count > 0;
    }

    public bool TryGetMapObjectsOfType<T>(Id? id, out List<T> results) where T : MapObject
    {
        results = [];
        if (TryGetMapObjects(id, out var mapObjects)) results.AddRange(mapObjects.OfType<T>());
        else Logger.LogError($"[Id System] No map objects exist with id '{id}'");
        return results.Count > 0;
    }

    public bool TryGetMapObjectsWithBehaviour<T>(Id? id, out List<T> results) where T : MapObjectBehaviour
    {
        results = [];
        return TryAddMapObjectsWithBehaviour(id, results);
    }

    /// <summary>Tells whether it added any. It complains only when the collection stays empty.</summary>
    public bool TryAddMapObjectsWithBehaviour<T>(Id? id, ICollection<T> results) where T : MapObjectBehaviour
    {
        if (!TryGetMapObjects(id, out var mapObjects))
        {
            Logger.LogError($"[Id System] No map object exists with id '{id}'");
            return false;
        }

        var before = results.Count;
        foreach (var mapObject in mapObjects)
            if (mapObject.Is<T>(out var behaviour)) results.Add(behaviour);
        if (results.Count == 0) Logger.LogError($"[Id System] No map object with id '{id}' has a behaviour of type {typeof(T).Name}");
        return results.Count > before;
    }

    void Register(Identifiable identifiable)
    {
        if (identifiable.Id is not { } id)
        {
            Logger.LogError($"Failed to register '{identifiable.Object.Name}' as its id is empty.");
            return;
        }

        if (!database.TryGetValue(id, out var mapObjects)) database.Add(id, mapObjects = []);
        mapObjects.Add(identifiable.MapObject);
    }
}
