using Tiles;

namespace Levels;

/// <summary>Measures how hard a level is by playing it. The same calls always give the same answers.</summary>
static class Judge
{
    /// <summary>The share of games won, each seed of the deal played so many times.</summary>
    /// <param name="iconTypes">The kinds of tiles in the deal: those of the level, or fewer for who needs help.</param>
    public static double Measure(Level level, int iconTypes, IEnumerable<int> seeds, int gamesPerSeed, Func<Random, IPlayer> makePlayer)
    {
        var (won, played) = (0, 0);
        foreach (var seed in seeds)
        {
            for (var i = 0; i < gamesPerSeed; i++, played++)
            {
                if (IsWon(level, iconTypes, seed, i, makePlayer)) won++;
            }
        }
        return played == 0 ? 0 : (double)won / played;
    }

    public static bool IsWon(Level level, int iconTypes, int seed, int attempt, Func<Random, IPlayer> makePlayer)
    {
        var player = makePlayer(new(seed * 7919 + attempt));
        return new HeadlessGame(level, seed, attempt, new Help.LayoutFactory(iconTypes)).Play(player.Choose) == GameStates.Victory;
    }
}
