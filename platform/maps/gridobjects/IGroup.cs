/*
 * Lets MapLayer walk nested contents without knowing the group's type.
 */
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Corvel.Parlo.Maps.GridObjects;

public interface IGroup
{
    GridObject Owner { get; }

    IReadOnlyList<MapObject> Contents { get; set; }
}
