/*
 * Holds the id under which IdSystem registers its map object; a null id is logged and not
 * registered.
 */
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Corvel.Parlo.Maps.Ids;

public sealed class Identifiable : MapObjectBehaviour
{
    public Id? Id { get; init; }
}
