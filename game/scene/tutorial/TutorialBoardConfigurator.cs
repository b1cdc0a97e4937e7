using Engine;

namespace Tiles;

/// <summary>
/// Arranges a dealt board so that three taps lead a new player to the first match. A seed always gives the same
/// board. Icons come in threes or change places, so that the level can still be cleared.
/// </summary>
public sealed class TutorialBoardConfigurator(TileFactory tileFactory)
{
    const int HandTilesCount = 3;

    /// <summary>Null for a board that is not fit for it; it is then as it was.</summary>
    public TutorialBoardInfo? PrepareBoardForTutorial(IBoard board, int seed)
    {
        if (!IsBoardValidForTutorial(board)) return null;
        var rand = new Random(seed);
        var before = board.Select(tile => (Tile: tile, Icon: tile.TileIcon)).ToList();

        var added = board.InitialTileIcons.MinBy(icon => icon.Count)!;
        List<Tile> hand = [];
        for (var i = 0; i < HandTilesCount; i++)
        {
            hand.Add(tileFactory.Create(GetFreePositionOnBoard(board), added.Id, TileType.ClassicTile, board.TileSize));
            board.AddTile(hand[i]);
        }

        int[] highlighted = [.. board.InitialTileIcons.Where(icon => icon != added).Select(icon => (icon.Id, Key: rand.Next())).OrderBy(icon => icon.Key).Select(icon => icon.Id).Take(2)];
        var isArranged = highlighted.Length == 2
            && SwapIcons(hand[1], board.GetRandomTile(rand, tile => tile.TileIcon == highlighted[0]))
            && SwapIcons(hand[2], board.GetRandomTile(rand, tile => tile.TileIcon == highlighted[1]));

        // What can be tapped is judged as the board will be once they lie in the hand.
        foreach (var tile in hand) board.RemoveTile(tile);
        var tiles = isArranged ? GetHighlightableTiles(board, highlighted, rand) : null;
        if (tiles == null)
        {
            Log.Error("Can't prepare board for tutorial: No tiles to swap!");
            foreach (var (tile, icon) in before) tile.TileIcon = icon;
            return null;
        }

        added.Count += HandTilesCount;
        foreach (var tile in hand)
        {
            board.AddTile(tile);
            tile.AffectsLevelBoundingBox = false;
        }

        return new(hand, tiles);
    }

    static bool IsBoardValidForTutorial(IBoard board)
    {
        if (board.InitialTileIcons.Count < 3)
        {
            Log.Error("Can't prepare board for tutorial: Not enough tile icons in the level!");
            return false;
        }

        if (board.Count(tile => tile.IsSelectable) >= 3) return true;
        Log.Error("Can't prepare board for tutorial: Not enough selectable tiles!");
        return false;
    }

    /// <summary>From the top layer down; odd layers are a cell smaller.</summary>
    static Vector4Int GetFreePositionOnBoard(IBoard board)
    {
        for (var layer = board.LayerCount - 1; layer >= 0; layer--)
        {
            var (columns, rows) = layer % 2 == 0 ? (8, 10) : (7, 9);
            for (var x = 0; x < columns; x++)
                for (var y = 0; y < rows; y++)
                    if (board[new(x, y, layer, 0)] == null) return new(x, y, layer, 0);
        }

        return new(0, 0, board.LayerCount, 0);
    }

    /// <summary>One tile of the first icon and two of the second. Where too few are free, covered ones change places with others.</summary>
    static List<Tile>? GetHighlightableTiles(IBoard board, int[] icons, Random rand)
    {
        List<Tile> result = [];
        foreach (var (icon, count) in icons.Zip([1, 2]))
        {
            var all = board.Where(tile => tile.TileIcon == icon).ToList();
            var free = all.Where(tile => tile.IsSelectable).Select(tile => (Tile: tile, Key: rand.Next())).OrderBy(tile => tile.Key).Select(tile => tile.Tile).Take(count).ToList();
            result.AddRange(free);
            all.RemoveAll(free.Contains);
            for (var missing = count - free.Count; missing > 0; missing--)
            {
                var other = board.GetRandomTile(rand, tile => tile.IsSelectable && !icons.Contains(tile.TileIcon) && !result.Contains(tile));
                if (all.Count == 0 || other == null) return null;
                var hidden = all[rand.Next(all.Count)];
                all.Remove(hidden);
                SwapIcons(hidden, other);
                result.Add(other);
            }
        }

        return result;
    }

    static bool SwapIcons(Tile tile, Tile? other)
    {
        if (other == null) return false;
        (tile.TileIcon, other.TileIcon) = (other.TileIcon, tile.TileIcon);
        return true;
    }
}
