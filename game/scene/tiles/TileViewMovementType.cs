/*
 * Names the movements that a view's Move turns into animations; TileViewTeleporter handles
 * Teleport, which TileViewClassic logs as unhandled.
 */
namespace Tiles;

public enum TileViewMovementType
{
    ToBoard,
    ToHand,
    WithinHand,
    Shuffle,
    Teleport,
}
