/*
 * Creates a new random GUID as text on each call.
 */
namespace Tiles;

public sealed class TileGameGuidProvider : IIdProvider
{
    public string GetId() => Guid.NewGuid().ToString();
}
