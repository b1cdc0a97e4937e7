using Engine;

namespace Tiles;

/// <summary>Spreads the tiles of a layout over fewer or more icon types. Their sum stays, in sets of three as far as it goes.</summary>
public static class LevelLayoutTileCountAdjuster
{
    public static void SetTileIconsCount(LevelLayout levelLayout, int count)
    {
        if (count < 1)
        {
            Log.Error($"Count of tile icons equals {count}. It can't be less than 1.");
            count = 1;
        }
        if (count < levelLayout.TileIcons.Count) DecreaseTileIconsCountTo(levelLayout, count);
        else if (count > levelLayout.TileIcons.Count) IncreaseTileIconsCountTo(levelLayout, count);
    }

    /// <summary>Gives the tiles of the last types to the others, the rarest first.</summary>
    public static void DecreaseTileIconsCountTo(LevelLayout levelLayout, int count)
    {
        var icons = levelLayout.TileIcons;
        var removed = icons[count..];
        // The deal depends on this order, so types of the same count must keep theirs.
        var remaining = icons[..count].OrderBy(icon => icon.Count).ToList();
        icons.Clear();
        icons.AddRange(remaining);

        var next = 0;
        foreach (var icon in removed) HandOut(icon.Count, icons, ref next);
    }

    public static void IncreaseTileIconsCountTo(LevelLayout levelLayout, int count)
    {
        var icons = levelLayout.TileIcons;
        var tilesCount = icons.Sum(icon => icon.Count);
        if (tilesCount / count < TileSets.TilesPerMatch)
        {
            var most = tilesCount / TileSets.TilesPerMatch;
            Log.Warning($"Can't increase tileIcons from {icons.Count} to {count} "
                + $"because numOfTiles({tilesCount})/newTilesIconCount({count}) is less than {TileSets.TilesPerMatch}clamping to {most}");
            count = most;
        }
        if (count <= icons.Count) return;

        foreach (var icon in icons) icon.Count = 0;
        while (icons.Count < count) icons.Add(new(icons.Count));
        var next = 0;
        HandOut(tilesCount, icons, ref next);
    }

    static void HandOut(int tilesCount, List<TileIcon> icons, ref int next)
    {
        for (; tilesCount > 0; tilesCount -= TileSets.TilesPerMatch) icons[next++ % icons.Count].Count += Math.Min(tilesCount, TileSets.TilesPerMatch);
    }
}
