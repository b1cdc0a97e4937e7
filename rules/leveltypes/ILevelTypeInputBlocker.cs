namespace Tiles;

public interface ILevelTypeInputBlocker
{
    /// <summary>Whether tiles and power-ups are locked once the tile, which the hand does not hold yet, is in it.</summary>
    bool ShouldBlockInputAfterMove(IHand hand, Tile newTile);
}
