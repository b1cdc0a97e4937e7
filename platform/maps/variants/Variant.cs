using Engine;

namespace Halvark.Corvel.Parlo.Maps.Variants;

/// <summary>One of several looks of a place: the map objects with its id.</summary>
public sealed class Variant
{
    public Id? MapObjectId { get; init; }

    public Sprite? Icon { get; init; }
}
