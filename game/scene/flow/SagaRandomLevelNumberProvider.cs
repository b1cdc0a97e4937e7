/*
 * Draws a random level number evenly from a range that leaves out both ends of the map, or from
 * nearly the whole map when it is too short for that.
 */
using Engine;

namespace Tiles;

/// <summary>Any level but the one just played, from the middle of a long map.</summary>
public sealed class SagaRandomLevelNumberProvider(IRecords records, ITileGameChapterLevelManager chapterLevelManager, Random random) : ILevelNumberProvider
{
    const int LevelsLeftOut = 500;
    const int FirstLevel = 2;

    public int CurrentLevelNumber => records.MaxLevelNumberWon;

    public int GetNextLevelNumber(int levelNumber)
    {
        var total = chapterLevelManager.ChaptersConfig?.LevelsCount ?? 0;
        // Both limits are inclusive: 2000 levels give 501 to 1500. With 1001 levels both are 501,
        // so the range becomes 2 to 1001.
        var (lower, upper) = (LevelsLeftOut + 1, total - LevelsLeftOut);
        if (upper <= lower)
        {
            Log.Error($"Expected limits for a random level number are impossible [{lower},{upper})");
            (lower, upper) = (FirstLevel, total);
        }

        // Fewer than two candidates would make the loop below endless: with 2 levels, a played
        // level 5 gives 2.
        if (upper <= lower) return Math.Clamp(levelNumber, 1, Math.Max(total, 1));
        while (true)
        {
            var next = random.Next(lower, upper + 1);
            if (next != levelNumber) return next;
        }
    }
}
