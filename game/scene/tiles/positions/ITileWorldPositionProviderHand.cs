using System.Numerics;

namespace Tiles;

public interface ITileWorldPositionProviderHand
{
    /// <summary>Also answers for slots that the hand does not have yet.</summary>
    Vector3 GetWorldHandPosition(int slotIndex);
}
