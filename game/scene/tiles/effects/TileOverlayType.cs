/*
 * Names the overlay kinds that TileOverlayProvider tells apart; None yields no overlay.
 */
namespace Tiles;

public enum TileOverlayType
{
    None,
    Golden,
    BoosterTransform,
    BoosterDestruction,
}
