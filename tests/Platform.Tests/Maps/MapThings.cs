/*
 * Builds layers, things and groups in one call each, all through Place, which puts the grid object
 * and its behaviours on a new SceneObject.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps.GridObjects;
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Tests;

/// <summary>Small maps for tests.</summary>
static class MapThings
{
    public static MapLayer Layer(int x, int y, float floor, int width, int depth, params MapObject[] contents) =>
        Place(new MapLayer { Width = width, Depth = depth, Contents = [.. contents] }, x, y, floor);

    public static MapObjectBlank Thing(int x, int y, float floor = 0, params MapObjectBehaviour[] behaviours) =>
        Place(new MapObjectBlank(), x, y, floor, behaviours);

    /// <summary>
    /// The contents are handed over as a list and do not become children in the scene.
    /// </summary>
    public static MapObjectGroup Group(MapObjectBehaviour[] behaviours, params MapObject[] contents) =>
        Place(new MapObjectGroup { Contents = [.. contents] }, 0, 0, 0, behaviours);

    public static T Place<T>(T gridObject, int x, int y, float floor, params MapObjectBehaviour[] behaviours) where T : GridObject
    {
        // The grid's y becomes the world's z, and the floor becomes the height: (4, 2) on floor 1
        // stands at (4, 1, 2).
        _ = new SceneObject(typeof(T).Name) { Position = new Vector3(x, floor, y), Components = [gridObject, .. behaviours] };
        return gridObject;
    }
}
