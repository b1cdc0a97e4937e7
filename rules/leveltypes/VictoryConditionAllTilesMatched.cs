/*
 * Wins on an empty board, and completely once no tile view of any type is left.
 */
namespace Tiles;

public sealed class VictoryConditionAllTilesMatched : IVictoryCondition
{
    public bool IsGameWon(IGame game) => game.Board.IsEmpty;

    public bool IsGameWonCompletely(IGame game, IReadOnlyDictionary<char, int> tileViewsCountPerTileType) =>
        game.Board.IsEmpty && tileViewsCountPerTileType.Values.Sum() == 0;
}
