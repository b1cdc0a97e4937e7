/*
 * Narrows the board's icons to those that may change, picks up to IconNumber of them and returns
 * the tiles that carry them. BaseBooster.Use then pays and calls Change on each tile. No usable
 * icon gives an empty list, and the booster is kept.
 */
using Engine;

namespace Tiles;

/// <summary>Gives all tiles of some icons one common icon, so that they match each other.</summary>
public sealed class TileTransformBooster(
    IInventory inventory,
    CoinsHelper coinsHelper,
    IGameModel gameModel,
    IRandomNumberProvider randomNumberProvider) : BaseBooster(BoosterConstants.BoosterTransform, inventory, coinsHelper, gameModel)
{
    protected override IReadOnlyList<Tile> ChooseTiles(IGame game)
    {
        if (TileGameConfig.BoostersConfig.TransformConfig is not { } config)
        {
            Log.Exception(new InvalidDataException("TransformConfig is null!"));
            return [];
        }
        var available = FindAvailableIcons(game);
        // With 2 icons available and 3 configured, 2 are transformed.
        var count = Math.Min(available.Count, config.IconNumber);
        if (count < 1)
        {
            Log.Exception(new InvalidDataException("There are not enough valid icons to transform!"));
            return [];
        }
        var icons = ChooseIcons(available, game.Board, count);
        return [.. game.Board.Where(tile => icons.Contains(tile.TileIcon))];
    }

    /// <summary>
    /// TileIconChangeResolver looks for this id to hold back an animated change until the booster's
    /// animation covers the tile.
    /// </summary>
    protected override void Change(Tile tile) => tile.TileIcon = TileTransformBoosterIconData.Id;

    /// <summary>Icons that the game counts, for a goal or as golden tiles, are left alone.</summary>
    static List<int> FindAvailableIcons(IGame game)
    {
        // One golden tile is enough to rule out its icon for the whole board.
        var counted = game.Board.Where(tile => tile.IsGoldenTile).Select(tile => tile.TileIcon).ToHashSet();
        if (game.GameModeStates.Goals is { } goals) counted.UnionWith(goals.EnumerateGoals().Select(goal => goal.TileIcon));
        return [.. game.Board.Where(tile => tile.TileType != TileType.Match4).Select(tile => tile.TileIcon).Distinct().Where(icon => !counted.Contains(icon))];
    }

    /// <summary>Prefers icons that the player sees more than once, then those seen once.</summary>
    List<int> ChooseIcons(List<int> available, IBoard board, int count)
    {
        var visible = board.Where(tile => tile.IsVisible).CountBy(tile => tile.TileIcon).ToDictionary();
        var chosen = new List<int>();
        // Counts above 2 are treated as 2, so icons seen 5 times and twice rank equally, followed
        // by those seen once and then the hidden ones.
        foreach (var group in available.GroupBy(icon => Math.Min(visible.GetValueOrDefault(icon), 2)).OrderByDescending(group => group.Key))
        {
            var missing = count - chosen.Count;
            if (missing == 0) break;
            // A group too small to fill the gap is taken whole, otherwise the rest is drawn from
            // it at random. For 3 icons out of groups of 2 and 4, both of the first are taken and
            // one of the second.
            chosen.AddRange(group.Count() < missing ? group : group.GetDistinctRandomElements(missing, randomNumberProvider));
        }
        return chosen;
    }
}
