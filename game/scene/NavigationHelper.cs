/*
 * Leads to the map or to a scrapbook and keeps the player from navigating until it is there.
 * ShowMap opens the home screen, waits for the transition to reach its end point and then runs the
 * popups strictly one after another. If one of the daily challenge popups calls the player away,
 * it continues into ShowDailyChallengesScreen. Blocks are held in using scopes, so they are lifted
 * even when a step throws.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Opens the map, and shows one after another what has waited for it.</summary>
public sealed class NavigationHelper(
    IOverlayFlow[] flowSteps,
    INavigation navigation,
    TileGameFrontNavigation frontNavigation,
    Blocks blocks,
    ITransitionsView transitionsView,
    TileGameNotices notices,
    TileShopPurchaseFlow shopPurchaseFlow,
    LiveOpsEventFacade[] events,
    DailyGiftFlow dailyGiftFlow,
    DailyChallengeUnlocker dailyChallengeUnlocker,
    DailyChallengePopups dailyChallengePopups,
    IDailyChallengeModel dailyChallengeModel,
    AppEvents appEvents) : INavigationHelper
{
    public const string ReasonMapAnimation = "block_reason_map_animation";
    const string ShopButtonBlockReasonAnimation = "MapAnimation";

    /// <summary>
    /// Steps with the same Order keep the sequence in which they were handed in, as OrderBy is
    /// stable.
    /// </summary>
    readonly IOverlayFlow[] flowSteps = [.. flowSteps.OrderBy(step => step.Order)];

    public event Action? ShowingMapStarted;
    public event Action? MapShown;

    public async Task ShowMap(string screenSource, int levelNumber)
    {
        ShowingMapStarted?.Invoke();
        bool isCalledAway;
        // The scope ends before MapShown is raised, so listeners find the buttons and the camera
        // free of this reason.
        using (blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.Hold(ReasonMapAnimation))
        using (blocks.MapCameraBlock.Hold(ReasonMapAnimation))
        {
            await OpenMap(screenSource, levelNumber).OrGoOn();
            // Also after a failure: the cover of the scene's change waits for it.
            appEvents.TryInvokeFirstScreenRendered();
            await transitionsView.WaitForEndPoint();
            // It would be seen behind the first popup.
            await Wait.Until(() => !frontNavigation.Object.Below<SplashScreen>().Any());
            isCalledAway = await ShowMapPopups();
        }

        MapShown?.Invoke();
        // This way takes its own hold on the same blocks, so it has to start after the one above
        // is released.
        if (isCalledAway) await ShowDailyChallengesScreen(-1);
    }

    public async Task ShowDailyChallengesScreen(int scrapbookId)
    {
        // These three holds last until the method ends, which includes the wait for the
        // transition.
        using var leaving = blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.Hold(ReasonMapAnimation);
        using var camera = blocks.MapCameraBlock.Hold(ReasonMapAnimation);
        using var leafing = blocks.SwitchBetweenScrapbooksBlock.Hold(ReasonMapAnimation);
        await OpenScrapbook(scrapbookId).OrGoOn();
        appEvents.TryInvokeFirstScreenRendered();
        await transitionsView.WaitForEndPoint();
    }

    async Task OpenMap(string screenSource, int levelNumber)
    {
        navigation.PopToRoot();
        var home = await navigation.NavigateTo<HomeScreen, HomeScreenIntent>(new() { SourceScreenName = screenSource, LevelNumber = levelNumber });
        // Navigation alone is not enough: the map counts as open only when the home screen's own
        // task has ended.
        await home.OpenTask;
    }

    async Task OpenScrapbook(int scrapbookId)
    {
        // The cover closes meanwhile.
        var scrapbook = dailyChallengeModel.GetScrapbook(scrapbookId) ?? dailyChallengeModel.CurrentScrapbook;
        // The fallback to the current scrapbook serves only this painting ahead; the screen below
        // gets the id as it was passed. Without any scrapbook the loop is empty.
        foreach (var picture in scrapbook?.GetPictureModels() ?? []) picture.Sprite?.PaintAhead();
        navigation.PopToRoot();

        // The map is gone a moment before the scrapbook is there.
        transitionsView.StopOnIdle(true);
        try
        {
            await navigation.NavigateTo<ScrapbookScreen, ScrapbookScreenIntent>(new(scrapbookId));
        }
        finally
        {
            // Has to run after a failed navigation too, or the transition would stay told to stop.
            transitionsView.StopOnIdle(false);
        }
    }

    /// <summary>At most one of them comes.</summary>
    async Task<bool> TryShowDcPopups() => TileGameConfig.DailyChallengeConfig.Enabled
        && (await dailyChallengeUnlocker.TryShowDailyChallengeUnlockPopup()
            || await dailyChallengePopups.TryShowNewScrapbookStartedPopup()
            || await dailyChallengePopups.TryShowScrapbookReminderPopup());

    /// <summary>True when one of them leads the player to the daily challenge.</summary>
    async Task<bool> ShowMapPopups()
    {
        // Both holds last over the whole row of popups, not just over the first one.
        using var coinBar = blocks.CoinBalanceBarBlock.Hold(ShopButtonBlockReasonAnimation);
        using var dimming = BackdropKeeper.HoldBriefly(navigation);
        await notices.ShowNotices().OrGoOn();
        await dailyGiftFlow.FlowFinishedTask;
        await shopPurchaseFlow.ShowPendingShopRewards().OrGoOn();
        // Each flow is awaited before the next begins, so two of them do not open at the same
        // time.
        foreach (var step in flowSteps) await step.DisplayFlow().OrGoOn();
        // Going to the daily challenge ends the row here, so the timed events get their turn to
        // unlock on a later visit to the map.
        if (await TryShowDcPopups().OrGoOn()) return true;
        foreach (var timedEvent in events) await timedEvent.Unlocker.TryUnlock().OrGoOn();
        return false;
    }
}
