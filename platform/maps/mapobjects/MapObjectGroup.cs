/*
 * Makes a set of map objects act as one. Initialization, ticks and colour changes go first to the
 * group itself and then to its contents, so nested groups carry them further down.
 */
using Engine;
using Halvark.Corvel.Parlo.Maps.GridObjects;

namespace Halvark.Corvel.Parlo.Maps.MapObjects;

public sealed class MapObjectGroup : MapObject, IGroup, IRenderable
{
    public GridObject Owner => this;

    /// <summary>Those directly below the group, unless others are set.</summary>
    public IReadOnlyList<MapObject> Contents { get => field ??= DirectlyBelow(Object); set; }

    public void SetColor(Color color)
    {
        // Contents that can't be drawn are skipped, while a nested group is IRenderable and passes
        // the colour on.
        foreach (var content in Contents.OfType<IRenderable>()) content.SetColor(color);
    }

    public override void Tick(float deltaTime)
    {
        base.Tick(deltaTime);
        for (var i = 0; i < Contents.Count; i++) Contents[i].Tick(deltaTime);
    }

    protected override void Initialized()
    {
        base.Initialized();
        foreach (var content in Contents) content.Initialize();
    }
}
