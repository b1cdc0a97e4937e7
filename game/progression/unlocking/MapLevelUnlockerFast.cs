/*
 * Shows a long stretch of won levels with few animations: a single step to the level after
 * startLevel, a sweep, and then the rewards of all levels up to the last won one together. Only a
 * chapter that ends at the last won level gets its completed flow; those that end earlier are just
 * swept over.
 */
using Engine;

namespace Tiles;

/// <summary>Catches up with many won levels: one step, a sweep over the rest, then all their rewards.</summary>
public sealed class MapLevelUnlockerFast(
    MapPresenter mapPresenter,
    Rewards rewards,
    ChapterCompletedFlow chapterCompletedFlow,
    TilesUnlockedOverlayFlow tilesUnlockedOverlayFlow,
    Records records,
    MapUnlockChainSequences sequences) : IMapLevelUnlocker
{
    const float StepSeconds = 1;

    public MapLevelUnlockType Type => MapLevelUnlockType.Fast;

    public async Task UnlockLevels(int startLevel, int finishLevel)
    {
        var first = startLevel + 1;
        var lastWon = finishLevel - 1;
        await sequences.DoRatchetTweenForLevel(first, asCurrent: false, doHarshJump: false, StepSeconds);

        // What there is to see at the end is worth a step of its own.
        var stops = IsSpecial(finishLevel) || IsSpecial(lastWon);
        // From 5 to 12, first is 6 and lastWon is 11. Without a stop the sweep runs from 6 to 12.
        // With one it ends at 11, and the move to 12 waits until the rewards are given.
        if (!stops) await sequences.DoSmoothTweenForSequence(first, finishLevel, markFinalAsCurrent: true);
        else if (lastWon > first) await sequences.DoSmoothTweenForSequence(first, lastWon, markFinalAsCurrent: false);

        for (var level = startLevel; level <= lastWon; level++)
        {
            if (mapPresenter.GetLevelNodeModel(level) is { } passed) passed.HasReward = false;
        }

        records.LastLevelUnlockShown = finishLevel;
        var isEndOfChapter = mapPresenter.GetLevelNodeModel(lastWon) is { IsEndOfChapter: true };
        // Overlaps the rewards and the start of the photo flow, and is let go once that flow is
        // running.
        using var dimming = isEndOfChapter ? chapterCompletedFlow.KeepDimming() : null;
        await rewards.GiveRewardsTillLevel(lastWon);
        if (isEndOfChapter)
        {
            records.LastLevelChapterCompleteShown = lastWon;
            var photo = chapterCompletedFlow.ShowChapterCompletedFlow(lastWon).OrGoOn();
            dimming?.Dispose();
            await photo;
            // The end of a chapter at lastWon also sets stops, so the sweep has not touched
            // finishLevel and it is still to be opened here.
            await sequences.DoChapterUnlockForLevel(finishLevel, asCurrent: true, doHarshJump: false);
            await tilesUnlockedOverlayFlow.ShowTilesUnlockedOverlayFlow(lastWon).OrGoOn();
        }
        else if (stops)
        {
            await sequences.DoRatchetTweenForLevel(finishLevel, asCurrent: true, doHarshJump: false, StepSeconds);
        }
    }

    /// <summary>
    /// Must be asked before the rewards are given, because ShouldGiveRewards is false once nothing
    /// is pending. A level without a node is not special.
    /// </summary>
    bool IsSpecial(int level) => mapPresenter.GetLevelNodeModel(level) is { } node && (node.IsEndOfChapter || rewards.Model.ShouldGiveRewards(level));
}
