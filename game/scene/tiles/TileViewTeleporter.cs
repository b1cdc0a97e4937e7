/*
 * Extends the classic view with the jump body and the teleport movement, and leaves the other
 * movements to the base class.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Shows a tile that changes places with others of its kind.</summary>
public sealed class TileViewTeleporter : TileViewClassic
{
    public static new readonly Template<TileViewTeleporter> Template = new(view => Build(view, TileArt.BodyJump));

    public override void Move(TileViewMovementType movementType, Vector3 position, bool moveImmediate)
    {
        if (movementType == TileViewMovementType.Teleport) BodyAnimator.PlayTeleportedAnimation(position);
        else base.Move(movementType, position, moveImmediate);
    }

    /// <summary>
    /// Unlike the base, this ignores the golden shell and the transform overlay, and the face does
    /// not take its colour at once.
    /// </summary>
    protected override void SetColor() => BodyFXController.SetColor(TileColorProvider.GetColor(Tile!), immediate: false);
}
