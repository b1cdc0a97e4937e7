/*
 * Lists the facts of the level in play: its hash, seed and tile counts, then the board and its
 * icons once a game exists, and last how many cells there are of each tile type. The helpers
 * append to one list, so the order of the calls is the order on the screen.
 */
using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>Tells what the level that is being played is made of.</summary>
public sealed class DebugViewLevelModel(IGameModel gameModel, DebugHelper debugHelper, IRandomNumberProvider randomNumberProvider) : IDebugViewModel
{
    public DebugViewTabOrder TabOrder => DebugViewTabOrder.Level;

    public bool IsOnlyDebugMode => false;

    public string TabName => "Level";

    public bool ShouldShow => gameModel.Level != null;

    public IReadOnlyList<IElementModel> GetView()
    {
        // Relies on ShouldShow, which hides the tab while there is no level; GetView must not be
        // called then.
        var level = gameModel.Level!;
        var lines = new List<IElementModel>
        {
            Lines.Fact("Level hash: {0}", level.Hash),
            Lines.Fact("Level seed: {0}", randomNumberProvider.Seed),
            Lines.Fact("Total tiles: {0}", level.CountNonEmptyCells()),
        };
        // A level can be set before its game has a board, and then these lines are left out.
        if (gameModel.Game?.Board is { } board)
        {
            lines.Add(Lines.Fact("Dimensions: {0}", $"Width: {board.Dimensions.X}, Height: {board.Dimensions.Y}"));
            lines.Add(Lines.Fact("TileSize: {0}", board.TileSize));
            lines.Add(Lines.Fact("Total tile icons: {0}", board.InitialTileIconsCount));
            lines.AddRange(debugHelper.GetTileIconsBreakdown(board.InitialTileIcons));
        }

        GetTileTypesBreakdown(level, lines);
        return lines;
    }

    static void GetTileTypesBreakdown(Level level, List<IElementModel> lines)
    {
        lines.AddRange([Lines.Gap, Lines.Text("Tile types:")]);
        // Types that the level does not use are skipped, so a count of 0 is never listed.
        foreach (var type in TileType.AllTypes.Where(type => type != TileType.Empty && level.CountCellsOfType(type) > 0))
            lines.Add(Lines.Fact("{0}", $"type: {type}, count {level.CountCellsOfType(type)}"));
    }
}
