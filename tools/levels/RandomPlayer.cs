/*
 * Picks evenly among the selectable tiles, copied into a reused list, or gives null when there are
 * none.
 */
using Tiles;

namespace Levels;

/// <summary>Taps whatever is free.</summary>
sealed class RandomPlayer(Random random) : IPlayer
{
    readonly List<Tile> free = [];

    public Tile? Choose(HeadlessGame game)
    {
        free.Clear();
        free.AddRange(game.SelectableTiles);
        return free.Count == 0 ? null : free[random.Next(free.Count)];
    }
}
