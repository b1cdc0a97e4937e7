/*
 * Builds a board in an order that matters. The seed is renewed before any icon is drawn, so the
 * whole deal can be repeated from it, and the tile size is set before the generator runs, because
 * each tile is created with it.
 */
using Engine;

namespace Tiles;

public sealed class BoardFactoryWithBoardGenerator(
    IBoardGenerator boardGenerator,
    IRandomNumberProvider randomNumberProvider,
    TileSizeCalculator tileSizeCalculator) : IFactory<Level, NewGameParams, LevelLayout, Board>
{
    public Board Create(Level level, NewGameParams gameParams, LevelLayout levelLayout)
    {
        var board = new Board { InitialTileIcons = levelLayout.TileIcons };
        randomNumberProvider.UpdateSeed();
        tileSizeCalculator.SetBoardTileSize(board, levelLayout);
        boardGenerator.SetBoardTiles(board, levelLayout, level);
        return board;
    }
}
