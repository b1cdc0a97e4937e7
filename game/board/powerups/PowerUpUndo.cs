/*
 * Moves the last tile of the hand to the board at once, and completes when the animation of a move
 * to the board has ended.
 */
namespace Tiles;

/// <summary>Takes the last tile back to where it lay.</summary>
public sealed class PowerUpUndo : BasePowerUp
{
    public PowerUpUndo(PowerUpServices services) : base(services, PowerUpKinds.Undo) =>
        services.GameEvents.TileAnimationCompleteMoveToBoard += _ => Complete();

    public override bool CanUse() => base.CanUse() && Hand.Tiles.Count > 0;

    protected override bool UseInternal()
    {
        // Without a tile to take, the board stays as it was and the use counts as failed.
        if (!CanUse() || Hand.RemoveLastTile() is not { } tile) return false;
        Board.AddTile(tile);
        return true;
    }
}
