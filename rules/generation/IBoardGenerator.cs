/*
 * Fills the given board in place; BoardFactoryWithBoardGenerator sets tile size and seed
 * beforehand.
 */
namespace Tiles;

public interface IBoardGenerator
{
    void SetBoardTiles(IBoard board, LevelLayout levelLayout, Level level);
}
