/*
 * Tests the arithmetic that turns board cells into world positions, for the flat provider and the
 * one with a leaning board. Only the centring test recalculates the positions for a board; the
 * other compares differences between cells, so no centre matters there.
 */
using System.Numerics;
using Engine;

namespace Tiles.Tests;

public class TilePositionTests
{
    static readonly TileViewSettings Settings = new() { TileDimensions = new(126, 140, 40), TileScaleCoefficientBigger = 1.3f };

    /// <summary>Cells of the lowest layer, and where the first of them lies from the middle of the board, in whole units.</summary>
    [Theory]
    [InlineData("A", 0, 0)]
    [InlineData("..\n.A", 0, 0)]
    [InlineData("AB", -83, 0)]
    [InlineData("A.......\n\n\n\n\n\n\n\n\n.......A", -448, -639)]
    public void A_level_is_centred_on_the_board(string text, int x, int y)
    {
        using var host = new TestHost();
        var board = GameText.Read(text).Game.Board;
        var flat = new FixedSizeTileWorldPositionProvider(Settings);
        flat.RecalculatePositionsForBoard(board);

        // Cells are 128 by 142 units apart. Eight columns and ten rows give 3.5 * 128 = 448 and
        // 4.5 * 142 = 639. The small board "AB" is enlarged by 1.3, so half a step becomes 64 *
        // 1.3 = 83.2, rounded to 83. Empty cells around a lone tile don't shift it.
        var first = flat.GetWorldPosition(board.Tiles[0].First().Position) - Settings.BoardCenterPoint;
        Assert.Equal((x, y), ((int)MathF.Round(first.X), (int)MathF.Round(first.Y)));
    }

    [Fact]
    public void Higher_layers_are_nearer_and_the_board_leans_back()
    {
        var flat = new FixedSizeTileWorldPositionProvider(Settings);
        // A layer up moves a tile by half its size, 126 / 2 and 140 / 2, and 50 towards the
        // viewer.
        Assert.Equal(new(63, 70, -50), flat.GetWorldPosition(new(0, 0, 1, 0)) - flat.GetWorldPosition(Vector4Int.Zero));
        Assert.Equal(new(0, 0.2f, 30), flat.GetWorldPosition(new(3, 3, 0, 1)) - flat.GetWorldPosition(new(3, 3, 0, 0)), Near);

        var leaning = new FixedSizeTileWorldPositionProviderRotatedTiles(Settings);
        var row = leaning.GetWorldPosition(new(0, 1, 0, 0)) - leaning.GetWorldPosition(Vector4Int.Zero);
        // The row step of 142 is turned by 25 degrees, to about 128.7 up and 60 back.
        Assert.Equal(new(0, 142 * MathF.Cos(25 * MathF.PI / 180), 142 * MathF.Sin(25 * MathF.PI / 180)), row, Near);
    }

    static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.01f;
}
