using Engine;

namespace Halvark.Corvel.Parlo.Maps.MapObjects;

/// <summary>Something that a map object can do. It is driven by its map object, not by the frames of its scene.</summary>
public abstract class MapObjectBehaviour : Component
{
    public MapObject MapObject => field ??= Object.Get<MapObject>()
        ?? throw new InvalidOperationException($"'{Object.Name}' has a {GetType().Name}, but no map object.");

    public virtual void Initialize() { }

    public virtual void Tick(float deltaTime) { }
}
