/*
 * Measures the box around a layout's tile positions and stores its dimensions and the fitting tile
 * size on the board.
 */
namespace Tiles;

public sealed class TileSizeCalculator
{
    public void SetBoardTileSize(IBoard board, LevelLayout levelLayout)
    {
        // An empty layout yields one default position, so Max and Min do not throw.
        var positions = levelLayout.TilePositions.Select(tile => tile.position).DefaultIfEmpty().ToList();
        var width = positions.Max(position => position.X) - positions.Min(position => position.X) + 1;
        var height = positions.Max(position => position.Y) - positions.Min(position => position.Y) + 1;
        board.Dimensions = new(width, height);
        // Both limits must hold: 6 by 9 gives Big, 8 by 5 gives Normal.
        board.TileSize = (width, height) switch
        {
            ( <= 6, <= 8) => TileSize.Bigger,
            ( <= 7, <= 9) => TileSize.Big,
            _ => TileSize.Normal,
        };
    }
}
