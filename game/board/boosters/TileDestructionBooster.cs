/*
 * Picks the tiles for BaseBooster.Use, which pays for the booster and then calls Change on each of
 * them. ChooseTiles draws a first tile per set and AddTriplet finds its partners of the same icon.
 * The candidates and the icon groups shrink together, so no tile is chosen twice. An empty result
 * leaves the inventory untouched.
 */
using Engine;

namespace Tiles;

/// <summary>Removes some sets of three. The first begins with a tile that could be tapped.</summary>
public sealed class TileDestructionBooster(
    IInventory inventory,
    CoinsHelper coinsHelper,
    IGameModel gameModel,
    IRandomNumberProvider randomNumberProvider) : BaseBooster(BoosterConstants.BoosterDestruction, inventory, coinsHelper, gameModel)
{
    const int MaxAmountOfTriplets = 4;

    protected override IReadOnlyList<Tile> ChooseTiles(IGame game)
    {
        if (TileGameConfig.BoostersConfig.TileDestructionConfig is not { } config)
        {
            Log.Exception(new InvalidDataException("TileDestructionConfig is null!"));
            return [];
        }
        var candidates = game.Board.Where(tile => tile.TileType != TileType.Match4).ToList();
        var selectable = candidates.Where(tile => tile.IsSelectable).ToList();
        var tripletsLeft = Math.Min(config.TripletsCount, MaxAmountOfTriplets);
        if (candidates.Count < tripletsLeft * TileSets.TilesPerMatch)
        {
            Log.Warning("Board has less tiles than specified in TileDestructionConfig.TripletsCount "
                + $"({candidates.Count}/{tripletsLeft * TileSets.TilesPerMatch})");
            // Rounds down to whole sets: a config of 5 is capped at 4, which needs 12 tiles, and
            // 10 candidates leave 3 sets.
            tripletsLeft = candidates.Count / TileSets.TilesPerMatch;
        }

        var groups = candidates.GroupBy(tile => tile.TileIcon).ToDictionary(group => group.Key, group => group.ToList());
        var chosen = new List<Tile>();
        if (selectable.Count > 0)
        {
            AddTriplet(selectable[randomNumberProvider.Next(selectable.Count)]);
            tripletsLeft--;
        }
        // A round removes at most one set's worth of candidates, so the limit above keeps this
        // list from running empty.
        for (; tripletsLeft > 0; tripletsLeft--) AddTriplet(candidates[randomNumberProvider.Next(candidates.Count)]);
        return chosen;

        void AddTriplet(Tile first)
        {
            var group = groups[first.TileIcon];
            // Done before the size check, so that a tile whose icon has too few left isn't drawn
            // again. The skipped set still counts, and fewer tiles are chosen.
            candidates.Remove(first);
            if (group.Count < TileSets.TilesPerMatch)
            {
                Log.Error($"There are only {group.Count} tiles with icon {first.TileIcon} on the board. Destruction booster skips this triplet.");
                return;
            }
            group.Remove(first);
            chosen.Add(first);
            for (var i = 1; i < TileSets.TilesPerMatch; i++)
            {
                var partner = group[randomNumberProvider.Next(group.Count)];
                group.Remove(partner);
                candidates.Remove(partner);
                chosen.Add(partner);
            }
        }
    }

    protected override void Change(Tile tile) => tile.State = TileStates.SelectedToDestroy;
}
