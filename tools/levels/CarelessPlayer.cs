/*
 * Picks at random among the free tiles of the highest rank. Choose must count the icons of the
 * free tiles and the hand into seen before it calls Rank, which reads them.
 */
using Tiles;

namespace Levels;

/// <summary>Sees matches among the free tiles, but never thinks about what lies below them.</summary>
sealed class CarelessPlayer(Random random) : IPlayer
{
    const int TilesPerMatch = 3;

    readonly List<Tile> free = [];
    readonly Dictionary<int, int> seen = [];

    public Tile? Choose(HeadlessGame game)
    {
        free.Clear();
        free.AddRange(game.SelectableTiles);
        seen.Clear();
        foreach (var tile in free) seen[tile.TileIcon] = seen.GetValueOrDefault(tile.TileIcon) + 1;
        foreach (var tile in game.Game.Hand.Tiles) seen[tile.TileIcon] = seen.GetValueOrDefault(tile.TileIcon) + 1;

        Tile? best = null;
        // The n-th tile of equal rank replaces the choice with chance 1/n, so all of them are
        // equally likely. Without free tiles the answer stays null.
        var (bestRank, ties) = (-1, 0);
        foreach (var tile in free)
        {
            var rank = Rank(tile, game.Game.Hand);
            if (rank > bestRank) (bestRank, ties, best) = (rank, 1, tile);
            else if (rank == bestRank && random.Next(++ties) == 0) best = tile;
        }
        return best;
    }

    int Rank(Tile tile, IHand hand)
    {
        var held = hand.Tiles.Count(other => other.TileIcon == tile.TileIcon);
        if (tile.TileIcon == TileIcon.None) return held == 0 ? 0 : 1;
        // One held and two free tiles make 3 seen and rank 3; an icon that cannot be completed
        // gets at most 1.
        return seen[tile.TileIcon] >= TilesPerMatch ? 2 + held : Math.Min(held, 1);
    }
}
