namespace Tiles;

/// <summary>The fourth match-four tile decides the level, so nothing may be moved any more.</summary>
public sealed class Match4LevelTypeInputBlocker : ILevelTypeInputBlocker
{
    public bool ShouldBlockInputAfterMove(IHand hand, Tile newTile) =>
        newTile.TileType == TileType.Match4 && hand.Tiles.Count(tile => tile.TileType == TileType.Match4) == 3;
}
