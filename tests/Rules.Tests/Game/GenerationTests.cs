/*
 * Pins down what a seed produces, from the raw numbers through the deal to the shuffle.
 * BoardRandom gets its seed from a provider, and the generator and the shuffler draw from the
 * random source they are given, so the number and order of draws decide each board. The fixed
 * strings guard against a change in that order, while the other tests check what must hold for a
 * deal or a shuffle whatever the seed. Deal builds the plain game used where the exact icons do
 * not matter.
 */
namespace Tiles.Tests;

public class GenerationTests
{
    // Levels keep lists of seeds that make them winnable. Other numbers would make every one of them another level.
    [Theory]
    [InlineData(42, "668 140 125 522 168 262 724 512")]
    [InlineData(-42, "668 140 125 522 168 262 724 512")]
    [InlineData(0, "726 817 768 558 206 558 906 442")]
    [InlineData(999, "629 942 57 787 240 582 514 624")]
    public void A_seed_draws_the_same_numbers_for_ever(int seed, string expected)
    {
        // The rows for 42 and -42 are equal: the sign of a seed makes no difference.
        var random = new BoardRandom(new FixedSeedProvider(seed));
        random.UpdateSeed();
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, 8).Select(_ => random.Next(1000))));
    }

    [Fact]
    public void A_seed_deals_the_same_game()
    {
        Assert.Equal(Deal(7).Print(), Deal(7).Print());
        // Without this line a deal that ignored its seed would pass.
        Assert.NotEqual(Deal(7).Print(), Deal(8).Print());
    }

    /// <summary>The order of the draws counts as well: with another one the seeds of the levels would give other boards.</summary>
    [Fact]
    public void A_seed_deals_and_shuffles_the_same_icons_for_ever()
    {
        var (board, random) = (new Board(), new BoardRandom(new FixedSeedProvider(42)));
        random.UpdateSeed();
        // Eight cells on the lower layer and four on the upper one make 12, the sum of the icon
        // counts 6 + 3 + 3.
        Vector4Int[] positions = [.. Enumerable.Range(0, 8).Select(x => new Vector4Int(x, 0, 0, 0)), .. Enumerable.Range(0, 4).Select(x => new Vector4Int(x, 0, 1, 0))];
        new BoardGeneratorRandom(random, new(new(new(), new TestTiles()))).SetBoardTiles(board, new()
        {
            // A match-four tile has no icon and draws none.
            TilePositions = [(new(0, 5, 0, 0), TileType.Match4), .. positions.Select(position => (position, TileType.ClassicTile))],
            TileIcons = [new(7, 6), new(2, 3), new(5, 3)],
        }, new());
        Assert.Equal("577277527572", Icons());

        // The shuffle goes on with the same random source, so its result also depends on how many
        // numbers the deal has drawn.
        new BoardShuffler(random).Shuffle(board);
        Assert.Equal("752277727575", Icons());

        // Reads the icons in the order of the positions, which leaves the match-four tile out.
        string Icons() => string.Concat(positions.Select(position => board[position]!.TileIcon));
    }

    [Fact]
    public void A_shuffle_keeps_the_icons_and_can_leave_tiles_out()
    {
        var game = Deal(3);
        var board = game.Game.Board;
        // Sorted, so that the comparison is about how often each icon occurs and not about where
        // it lies.
        var before = board.Select(tile => tile.TileIcon).Order().ToList();
        // Made into a list before the shuffle; a query run later would pick tiles by their new
        // icons and prove nothing.
        var kept = board.Where(tile => tile.TileIcon == 1).ToList();
        // The tiles are turned away: a change that shows would spoil it.
        foreach (var tile in board) tile.IconChanged += (_, animate) => Assert.False(animate);

        game.Shuffler.Shuffle(board, 1, kept.Count, kept.Contains);

        Assert.Equal(before, board.Select(tile => tile.TileIcon).Order());
        Assert.All(kept, tile => Assert.Equal(1, tile.TileIcon));
    }

    [Fact]
    public void A_deal_that_does_not_add_up_stops()
    {
        var tiles = new TestTiles();
        var board = new Board();
        var random = new BoardRandom(new FixedSeedProvider(1));
        var generator = new BoardGeneratorRandom(random, new(new(new(), tiles)));
        var isRegenerated = false;
        board.Regenerated += () => isRegenerated = true;
        // Four places but icons for three tiles: the deal stops after the third tile without an
        // exception, and Regenerated is not raised.
        generator.SetBoardTiles(board, new()
        {
            TilePositions = [.. Enumerable.Range(0, 4).Select(x => (new Vector4Int(x, 0, 0, 0), TileType.ClassicTile))],
            TileIcons = [new(0, 3)],
        }, new());
        Assert.Equal(3, board.TilesCount);
        Assert.False(isRegenerated);
    }

    /// <summary>
    /// Builds a game of one layer with 30 classic tiles and five icons. Thirty tiles are ten
    /// threes, two for each icon, so nothing is left over.
    /// </summary>
    static HeadlessGame Deal(int seed)
    {
        var level = new Level();
        level.AddNewLayerToTop(shouldUpdateLevelDetails: true);
        foreach (var cell in level.Layers[0].Cells.Take(30)) cell.TileType = TileType.ClassicTile;
        level.LevelDetails.TileIconsCount.Value = 5;
        return new(level, seed);
    }
}
