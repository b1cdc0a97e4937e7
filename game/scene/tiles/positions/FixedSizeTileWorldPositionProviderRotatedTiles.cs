/*
 * Turns the flat position of each cell about the board's centre, and gives the tiles the same
 * rotation.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Leans the board back about the horizontal line through its middle.</summary>
public sealed class FixedSizeTileWorldPositionProviderRotatedTiles(TileViewSettings tileViewSettings)
    : FixedSizeTileWorldPositionProvider(tileViewSettings)
{
    /// <summary>In degrees.</summary>
    public const float RotationAngle = 25;

    public override Quaternion TileRotation { get; } = Numbers.Turn(new(RotationAngle, 0, 0));

    public override Vector3 GetWorldPosition(Vector4Int position)
    {
        var flat = base.GetWorldPosition(position);
        var center = BoardCenterPoint with { Z = 0 };
        var leaning = Vector3.Transform(flat with { Z = 0 } - center, TileRotation);
        // Depth stays out of the turn and is added afterwards, so layers and stacks shift along z
        // only. It already contains the centre's z, which is why that was set to 0.
        return center + leaning + new Vector3(0, 0, flat.Z);
    }
}
