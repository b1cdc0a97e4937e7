/*
 * Offers testers direct changes to levels, daily challenge, inventory and power-ups, and a few
 * readings of the same data. It keeps no state of its own and works on the game's services.
 * UnlockLevel and SetDcSegmentsWon change several of them together, in an order that matters, so
 * that records, journal and screens agree afterwards.
 */
using Engine;
using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>Changes the player's progress and possessions for testers.</summary>
public sealed class DebugHelper(
    IRecords records,
    RewardsModel rewardsModel,
    ITileGameChapterLevelManager chapterLevelManager,
    IInventory inventory,
    PowerUpsUnlockerProvider powerUpsUnlockerProvider,
    TutorialHelper tutorialHelper,
    IGameModel gameModel,
    TileGameAdManager adManager,
    IDailyChallengeModel dailyChallengeModel,
    TileGameCategorySetManager categorySetManager,
    IDateTimeProvider clock)
{
    public int MaxLevelWon => records.MaxLevelNumberWon;

    public int ChapterSetId => chapterLevelManager.ChaptersConfigId;

    public void ShowMaxMediationDebugger() => adManager.ShowDebugScreen();

    public static void ThrowTestException() => throw new InvalidOperationException("This is test Exception");

    /// <summary>Wins all levels up to this one. Won ones are never taken back.</summary>
    public void UnlockLevel(int levelNumber)
    {
        if (records.MaxLevelNumberWon >= levelNumber) return;
        if (chapterLevelManager.ChaptersConfig is not { LevelsCount: > 0 and var levelsCount })
        {
            Log.Warning("Levels can't be unlocked before the chapters are loaded.");
            return;
        }

        // Both are taken before AddRecord, which can move the unlocked level. The wish is capped
        // at the number of levels: asking for 500 where there are 300 wins 300.
        var (won, unlockedBefore) = (Math.Min(levelNumber, levelsCount), records.MaxMapLevelUnlocked);
        records.AddRecord(won, isVictory: true);
        // Rewards and the shown unlock are moved along with the record, so that neither lags
        // behind it.
        rewardsModel.MaxLevelNumberRewarded = won;
        records.LastLevelUnlockShown = won;
        // Passes the places that end within this range: from 12 to 40, those ending at 20 and 40
        // count, one ending at 10 does not.
        categorySetManager.SetDebugPassedLevels(unlockedBefore, won);
        if (won >= TileGameConfig.Tutorial2Config.LevelNumber) tutorialHelper.WasTutorialShown = true;
        // The level after the last won one is the next to be played, so power-ups due there are
        // unlocked too.
        foreach (var unlocker in powerUpsUnlockerProvider.AllUnlockers) unlocker.TryToUnlockBasedOnLevel(won + 1);
    }

    /// <summary>
    /// The scrapbook is updated first, so that the index is not read from an outdated one. Without
    /// a scrapbook the answer is 0.
    /// </summary>
    public int GetPassedDcSegmentsNumber()
    {
        dailyChallengeModel.UpdateCurrentScrapbook();
        return dailyChallengeModel.CurrentScrapbook?.CurrentSegmentIndex ?? 0;
    }

    /// <summary>As if they were won yesterday: today's pieces are still to be played.</summary>
    public void SetDcSegmentsWon(int count)
    {
        dailyChallengeModel.UpdateCurrentScrapbook();
        if (dailyChallengeModel.CurrentScrapbook is not { } scrapbook) return;
        scrapbook.ProgressStateData.Drop();
        // One date per won piece, at most as many as the scrapbook has: a count of 9 with a length
        // of 6 gives six dates, and a negative count none.
        scrapbook.ProgressStateData.OverrideCompletionDates(Enumerable.Repeat(clock.CurrentDateTime.Date.AddDays(-1), Math.Clamp(count, 0, scrapbook.Length)));
        // This and the next line come after the new dates, so that they store the changed progress
        // as already seen.
        scrapbook.LastFocusedPictureIndex = scrapbook.CurrentPictureIndex;
        ScrapbookScreenData.SavePreviousScreenData(scrapbook.GetPictureModels(), scrapbook.Id);
    }

    public int GetItemCount(string itemId) => inventory.GetItemCount(itemId);

    /// <summary>
    /// Sets the count to an absolute number by adding or removing the difference: with 5 owned, a
    /// count of 2 removes 3. A negative count is taken as 0, and an equal one changes nothing.
    /// </summary>
    public void UpdateInventoryItemCount(string inventoryId, int count)
    {
        var difference = Math.Max(count, 0) - inventory.GetItemCount(inventoryId);
        if (difference > 0) inventory.Add(inventoryId, difference);
        else if (difference < 0) inventory.Remove(inventoryId, -difference);
    }

    public void UnlockAllPowerUps()
    {
        // A power-up without an unlocker is skipped.
        foreach (var powerUp in PowerUpConstants.PowerUps) powerUpsUnlockerProvider.Get(powerUp)?.Unlock();
    }

    /// <summary>
    /// Gives the text "null" when there is no type helper or no such icon, so the breakdown can
    /// still print its line.
    /// </summary>
    public string GetIconNameForTileIcon(int tileIcon) => gameModel.TypeHelper?.TileIconProvider.GetIcon(tileIcon)?.Name ?? "null";

    public IReadOnlyList<IElementModel> GetTileIconsBreakdown(IEnumerable<TileIcon> tileIcons) =>
    [
        Lines.Gap,
        Lines.Text("Tile icons:"),
        .. tileIcons.Select(icon => Lines.Fact("{0}", $"id: {icon.Id}, count {icon.Count}, {GetIconNameForTileIcon(icon.Id)}")),
    ];
}
