/*
 * Takes slot positions from the main game's hand view, which must exist by then.
 */
using System.Numerics;

namespace Tiles;

public sealed class TileWorldPositionProviderHandFromMainGame(MainGame mainGame) : ITileWorldPositionProviderHand
{
    public Vector3 GetWorldHandPosition(int slotIndex) => mainGame.HandView!.GetSlotPosition(slotIndex);
}
