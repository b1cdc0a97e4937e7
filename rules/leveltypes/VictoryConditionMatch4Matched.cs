namespace Tiles;

/// <summary>The match-four tiles are gone, whatever else is left.</summary>
public sealed class VictoryConditionMatch4Matched : IVictoryCondition
{
    public bool IsGameWon(IGame game)
    {
        foreach (var layer in game.Board.Tiles)
        {
            foreach (var tile in layer)
            {
                if (tile.TileType == TileType.Match4) return false;
            }
        }
        return true;
    }

    // The board is asked too: while the views are being made none of them may be counted yet.
    public bool IsGameWonCompletely(IGame game, IReadOnlyDictionary<char, int> tileViewsCountPerTileType) =>
        tileViewsCountPerTileType[TileType.Match4] == 0 && IsGameWon(game);
}
