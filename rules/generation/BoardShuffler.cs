/*
 * Deals the icons that lie on the board back to its tiles. It counts them, takes out those of
 * skipped tiles and draws anew for the rest. The seed is not renewed here, so a shuffle continues
 * the sequence of its random number provider.
 */
namespace Tiles;

public sealed class BoardShuffler(IRandomNumberProvider randomNumberProvider)
    : BoardIconsRandomizer(randomNumberProvider), IConfigurableShuffler
{
    /// <summary>
    /// A count of 0 switches the exclusion off, so icon id 0 is not affected.
    /// </summary>
    public void Shuffle(IBoard board) => Shuffle(board, 0, 0, null);

    public void Shuffle(IBoard board, int iconIdToExclude, int iconIdCountToExclude, Predicate<Tile>? shouldSkipTilePredicate)
    {
        FillIconBuffer(CountIcons(board));
        // Example: if two tiles with icon 5 are skipped and six lie on the board, pass 5 and 2,
        // and four remain to be dealt.
        if (iconIdToExclude >= 0 && iconIdCountToExclude != 0) ExcludeFromIconBuffer(iconIdToExclude, iconIdCountToExclude);

        foreach (var tile in board)
        {
            if (shouldSkipTilePredicate?.Invoke(tile) == true) continue;
            if (!TryDrawIcon(tile.TileType, out var iconId)) return;
            // Set before the icon, so that it already holds when the icon changes.
            tile.AnimateTileIconChange = false;
            tile.TileIcon = iconId;
        }
        CheckIconBufferIsUsedUp();
    }

    /// <summary>Counts from the bottom layer up: the order of the icons decides what a seed gives.</summary>
    static List<TileIcon> CountIcons(IBoard board)
    {
        var icons = new List<TileIcon>();
        foreach (var tile in board.Tiles.SelectMany(layer => layer).Where(tile => tile.IsOnBoard))
        {
            var icon = icons.Find(icon => icon.Id == tile.TileIcon);
            if (icon == null) icons.Add(icon = new(tile.TileIcon));
            icon.Count++;
        }
        return icons;
    }
}
