using System.Diagnostics.CodeAnalysis;
using Engine;
using Halvark.Corvel.Parlo.Maps.GridObjects;

namespace Halvark.Corvel.Parlo.Maps.MapObjects;

/// <summary>A thing on a map. What it can do comes from the behaviours beside it on its scene object.</summary>
public abstract class MapObject : GridObject
{
    public virtual void Tick(float deltaTime)
    {
        // Also those that are not running: a hidden thing goes on walking.
        for (var i = 0; i < Object.Components.Count; i++)
            if (Object.Components[i] is MapObjectBehaviour behaviour) behaviour.Tick(deltaTime);
    }

    /// <summary>Finds the first behaviour of this kind.</summary>
    public bool Is<T>([NotNullWhen(true)] out T? behaviour) where T : MapObjectBehaviour =>
        (behaviour = Object.Get<T>()) != null;

    protected override void Initialized()
    {
        foreach (var behaviour in Object.Components.OfType<MapObjectBehaviour>().ToArray()) behaviour.Initialize();
    }

    internal static IReadOnlyList<MapObject> DirectlyBelow(SceneObject o) =>
        [.. o.Children.Select(static child => child.Get<MapObject>()).OfType<MapObject>()];
}
