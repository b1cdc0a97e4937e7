/*
 * Holds the count that GetMatch4TilesInHandBackwardCompatible prefers to GameStateData's own, even
 * when zero.
 */
namespace Tiles;

public sealed class Match4StateData
{
    public int Match4TilesInHand { get; set; }
}
