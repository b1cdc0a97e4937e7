/*
 * Turns the help recorded in the journal into a pain, the pain into a win rate, and the rate into
 * a change of the number of icon types. AdjustDifficulty looks the rate up in the ranges of the
 * level's config; GetTrueWinRate is also called alone, by the cheats. Each completed calculation
 * overwrites the shared DdaBasedOnUsageState, which therefore describes only the latest one.
 */
using Engine;
using Tiles.ChapterManagement;

namespace Tiles;

/// <summary>Makes levels easier for a player who needed much help, and harder for one who needed little.</summary>
public sealed class UsageDdaStrategy(
    ITileGameChapterLevelManager chapterLevelManager,
    LevelUsageJournalProvider journalProvider,
    IGameModel gameModel,
    IRecords records,
    DdaBasedOnUsageState ddaState) : IDdaStrategy
{
    /// <summary>
    /// Returned when there is no journal to ask. Ranges that start at 0 or above do not match it,
    /// so the layout keeps its count.
    /// </summary>
    const float UnknownWinRate = -1;

    public void AdjustDifficulty(LevelLayout levelLayout, NewGameParams gameParams)
    {
        var levelNumber = gameParams.LevelNumber;
        if (chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber)?.Config?.DdaBasedOnUsageConfig is not { DifficultyRanges: { } ranges } schema) return;

        var winRate = GetTrueWinRate(schema, levelNumber);
        // Both bounds are inclusive and the first match wins: with ranges 0 to 40 and 40 to 100, a
        // rate of 40 takes the first. A rate that falls between two ranges is logged and changes
        // nothing.
        var range = ranges.OfType<DifficultyConfig>().FirstOrDefault(range => range.WinPercentMin <= winRate && winRate <= range.WinPercentMax);
        if (range == null) Log.Error($"There is no difficulty for win ratio {winRate}%.");
        if (range is null or { TileIconsDifference: 0 }) return;
        // With 12 types, a difference of -3 and limits of 4 and 10, the layout gets 9. A
        // difference of 0 has returned already, so the limits are not applied to it. TypesMin must
        // not exceed TypesMax, or Math.Clamp throws.
        var count = Math.Clamp(levelLayout.TileIcons.Count + range.TileIconsDifference, schema.TypesMin, schema.TypesMax);
        LevelLayoutTileCountAdjuster.SetTileIconsCount(levelLayout, count);
    }

    /// <summary>In percent: how likely the player would win without any help.</summary>
    public float GetTrueWinRate(DdaBasedOnUsageConfig schema, int levelNumber)
    {
        var flow = gameModel.TypeFlowHelper?.GameTypeFlow;
        if (flow == null || !DdaHelper.IsLevelSupportedDdaFlow(flow, gameModel.Level?.Type) || journalProvider.GetJournal(flow) is not { } journal)
        {
            Log.Warning($"No level usage journal for game flow type {flow}");
            return UnknownWinRate;
        }
        ddaState.LevelDdaStates.Clear();
        ddaState.ShouldAccountForPastLevels = DdaHelper.ShouldAccountForPastLevels(flow, levelNumber, records);
        ddaState.PastPain = ddaState.ShouldAccountForPastLevels ? GetPastPain() : 0;
        ddaState.CurrentPain = GetPain(levelNumber, schema.MaxLevelUsageCurrent);
        // Current pain takes its share only of what past pain has left, so two pains of up to 1
        // cannot add up to more than 1: 0.5 and 0.4 give 0.5 + 0.5 * 0.4 = 0.7, a win rate of 30.
        ddaState.TotalPain = ddaState.PastPain + (1 - ddaState.PastPain) * ddaState.CurrentPain;
        return ddaState.TrueWinRate = (1 - ddaState.TotalPain) * 100;

        float GetPastPain()
        {
            // The window ends just before the level: level 10 with PrevLevelsAmount 3 averages
            // levels 7 to 9. Level 1 has no window, and Average would throw on an empty one.
            var start = Math.Max(levelNumber - schema.PrevLevelsAmount, 1);
            return start < levelNumber
                ? Enumerable.Range(start, levelNumber - start).Average(number => GetPain(number, schema.MaxLevelUsagePrev))
                : 0;
        }

        float GetPain(int number, float maxUsage)
        {
            // Needs a number of at least 1, as the sequential journal returns null below that.
            var data = journal.GetLevelUsageData(number, createIfMissing: true)!;
            var usage = PowerUpKinds.All.Sum(kind => kind.Help(schema, data))
                + schema.ReviveWeight * data.RevivesUsage
                + schema.RetryWeight * data.RetryUsage;
            // Usage 3 of 12 gives 0.25, and usage at or above the maximum gives 1. If both are 0
            // the result is 1 too, without a division by zero.
            var pain = usage < maxUsage ? usage / maxUsage : 1;
            ddaState.LevelDdaStates[number] = new(data, usage, pain);
            return pain;
        }
    }
}
