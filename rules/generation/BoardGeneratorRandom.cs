/*
 * Deals a random icon to each position of the layout, in the layout's order, so the same seed and
 * layout give the same board.
 */
namespace Tiles;

public sealed class BoardGeneratorRandom(IRandomNumberProvider randomNumberProvider, TileFactory tileFactory)
    : BoardIconsRandomizer(randomNumberProvider), IBoardGenerator
{
    public void SetBoardTiles(IBoard board, LevelLayout levelLayout, Level level)
    {
        FillIconBuffer(levelLayout.TileIcons);
        board.InitializeStacks(level.CustomDataStackTiles.StacksByCellPosition);
        foreach (var (position, tileType) in levelLayout.TilePositions)
        {
            // The failure is already logged. Tiles added so far stay, but the seed is not recorded
            // and the board is not marked as regenerated.
            if (!TryDrawIcon(tileType, out var iconId)) return;
            board.AddTile(tileFactory.Create(position, iconId, tileType, board.TileSize));
        }
        board.IsSeedRestricted = RandomNumberProvider.IsSeedRestricted;
        board.Seed = RandomNumberProvider.Seed;
        board.MarkAsRegenerated();
        CheckIconBufferIsUsedUp();
    }
}
