/*
 * Goes through the won levels from startLevel up to, but not including, finishLevel, and awaits
 * each part before the next. A level first gives its rewards, then shows the completed chapter if
 * it ends one, and then the map moves on to the next level through MapUnlockChainSequences.
 */
using Engine;

namespace Tiles;

/// <summary>Plays every level that was won, step by step.</summary>
public sealed class MapLevelUnlocker(
    MapPresenter mapPresenter,
    Rewards rewards,
    ITileGameChapterLevelManager chapterLevelManager,
    ChapterCompletedFlow chapterCompletedFlow,
    TilesUnlockedOverlayFlow tilesUnlockedOverlayFlow,
    Records records,
    MapUnlockChainSequences sequences) : IMapLevelUnlocker
{
    const float StepSeconds = 1;

    public MapLevelUnlockType Type => MapLevelUnlockType.OneAtATime;

    public async Task UnlockLevels(int startLevel, int finishLevel)
    {
        for (var level = startLevel; level < finishLevel; level++)
        {
            var model = mapPresenter.GetLevelNodeModel(level);
            var isEndOfChapter = model is { IsEndOfChapter: true };
            // Held from before the rewards until the photo flow has been started, so that there is
            // no gap between them. Within a chapter it is null.
            using var dimming = isEndOfChapter ? chapterCompletedFlow.KeepDimming() : null;
            if (model != null) model.HasReward = false;
            if (rewards.Model.ShouldGiveRewards(level)) await rewards.GiveRewards(level, showRewardsScreen: true, TileGameAnalytics.MapName).OrGoOn();

            var next = level + 1;
            // DisplayFlow starts from this record, so a show that breaks off after this point goes
            // on with the next level instead of repeating this one.
            records.LastLevelUnlockShown = next;
            if (isEndOfChapter)
            {
                records.LastLevelChapterCompleteShown = next;
                var photo = chapterCompletedFlow.ShowChapterCompletedFlow(level).OrGoOn();
                dimming?.Dispose();
                await photo;
                // The model cannot be null here, as isEndOfChapter is true only when there is one.
                model!.HasPhoto = !TileGameCategorySetManager.PolaroidsJournalEnabled;
            }

            if (!chapterLevelManager.DoesLevelExist(next))
            {
                sequences.DoLastLevelCompleted();
                return;
            }

            // From 5 to 8 the steps lead to 6, 7 and 8. Only 8 becomes the current level, and only
            // the first step is without the harsh jump.
            var (isCurrent, isHarsh) = (next == finishLevel, level > startLevel);
            if (!isEndOfChapter)
            {
                await sequences.DoRatchetTweenForLevel(next, isCurrent, isHarsh, StepSeconds);
                continue;
            }

            await sequences.DoChapterUnlockForLevel(next, isCurrent, isHarsh);
            await tilesUnlockedOverlayFlow.ShowTilesUnlockedOverlayFlow(level).OrGoOn();
        }
    }
}
