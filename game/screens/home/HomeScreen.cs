/*
 * Runs the map's home screen, from opening to leaving for a level, the settings, the journal or
 * the daily challenge. The template builds the objects, OnScreenLoaded subscribes and fills the
 * buttons, and StartOpenAnimation shows the map or, without level data, leaves that to a
 * background wait. OnClose undoes the subscriptions to services and navigation. A finished chapter
 * starts a second path: OnScreenPushed sets isPhotoUnderWay, which freezes the journal button's
 * state until OnRainbowVanished clears it and computes the state afresh.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Stands over the map: the coins, the journal, and the bar with the way into the next level.</summary>
public sealed class HomeScreen : UIScreen<HomeScreenIntent>
{
    /// <summary>
    /// The name under which ShowDailyChallenge holds the navigation buttons while its ad runs.
    /// </summary>
    const string LeavingBlock = "leaving_map";

    public static readonly Template<HomeScreen> Template = new(home =>
    {
        home.AndroidBackClosesScreen = false;
        home.navigationButtons = NavigationButtons.Template.Create();
        home.balanceBar = CoinsBalanceBar.Template.Create();
        home.journalButton = JournalButton.Template.Create();
        return new("Home Screen")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [home],
            Children =
            [
                home.balanceBar.Object.At(Anchors.TopLeft, 30, -38),
                home.journalButton.Object.At(Anchors.TopRight, -24, -28),
                home.LiveOpsEventProgressBarParent = new("Events")
                {
                    Box = { Anchors = Anchors.TopLeft, Size = new(232, 160), Position = new(12, -150) },
                    Components = [new NavigationGroup()],
                },
                home.navigationButtons.Object,
            ],
        };
    });

    NavigationButtons navigationButtons = null!;
    CoinsBalanceBar balanceBar = null!;
    JournalButton journalButton = null!;
    [Service] readonly MapGame mapGame = null!;
    [Service] readonly MapPresenter mapPresenter = null!;
    [Service] readonly MapUnlockChainSequences sequences = null!;
    [Service] readonly MapLevelPopupsHandler mapLevelPopupsHandler = null!;
    [Service] readonly Records records = null!;
    [Service] readonly ITileGameChapterLevelManager chapterLevelManager = null!;
    [Service] readonly HardLevelVisualsHelper hardLevelVisualsHelper = null!;
    [Service] readonly INavigationHelper navigationHelper = null!;
    [Service] readonly IDailyChallengeModel dailyChallengeModel = null!;
    [Service] readonly DailyChallengeUnlocker dailyChallengeUnlocker = null!;
    [Service] readonly DailyChallengePopups dailyChallengePopups = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly ITransitionsView transitionsView = null!;
    [Service] readonly ITelemetryWrapper telemetryWrapper = null!;
    [Service] readonly AppEvents appEvents = null!;
    [Service] readonly Blocks blocks = null!;
    [Service] readonly TileGameCategorySetManager categorySetManager = null!;
    [Service] readonly JournalUnseenStateHandler journalUnseenStateHandler = null!;
    [Service] readonly LiveOpsEventFacade[] events = null!;
    [Service] readonly LiveOpsEventProgressBarFactory progressBarFactory = null!;
    [Service] readonly EventLoaderFromLiveOps eventLoader = null!;
    [Service] readonly ISceneLoader sceneLoader = null!;
    [Service] readonly NavigationContainer navigationContainer = null!;
    /// <summary>
    /// Completed in the finally of StartOpenAnimation, so a failure there is logged and does not
    /// reach whoever awaits OpenTask.
    /// </summary>
    readonly TaskCompletionSource opened = new();

    /// <summary>The photo of a place flies to the journal: only then it may show anything new.</summary>
    bool isPhotoUnderWay;

    /// <summary>Completes when the map is there, also when something went wrong on the way.</summary>
    public Task OpenTask => opened.Task;

    /// <summary>Where a timed event shows how far the player is.</summary>
    public SceneObject LiveOpsEventProgressBarParent { get; private set; } = null!;

    public override async Task StartOpenAnimation()
    {
        try
        {
            // Without chapters there is no map to show yet. The wait for them runs on its own and
            // the popup is not awaited, so opening goes on after one frame and OpenTask may
            // complete while the map is still to come.
            if (chapterLevelManager.ChaptersConfig == null)
            {
                Run(ShowMapOnceThereAreLevels);
                mapLevelPopupsHandler.ShowLevelDownloadingPopup().Forget();
                await Wait.NextFrame();
            }
            else
            {
                await mapPresenter.Show();
            }

            TileGameAnalytics.LogScreenShown(TileGameAnalytics.MapName, "chapter", $"{mapGame.CurrentChapterId}", Intent.SourceScreenName);
            appEvents.InvokeHomeScreenShown();
            await base.StartOpenAnimation();
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
        finally
        {
            // TrySetResult does nothing on a task that is already complete, where SetResult would
            // throw.
            opened.TrySetResult();
        }
    }

    public override async Task StartCloseAnimation()
    {
        // The order hides the change: the transition is started and its midpoint awaited before
        // the map goes. Hiding the map earlier would show the player an empty scene.
        await base.StartCloseAnimation().OrGoOn();
        transitionsView.Show();
        await transitionsView.WaitForMidPoint().OrGoOn();
        await mapPresenter.Hide().OrGoOn();
    }

    public override void OnClose()
    {
        // An event keeps its subscribers reachable, so what OnScreenLoaded adds to services and to
        // Navigation is taken off here. A new subscription of that kind needs its twin in this
        // list. The journal button is part of this screen and is left out.
        mapPresenter.LevelClicked -= mapGame.PlayLevelFromMap;
        // Added in OnScreenPushed and normally removed by its own handler; this covers closing
        // before the rainbow has vanished. Removing a handler that is not there does nothing.
        sequences.RainbowVanished -= OnRainbowVanished;
        dailyChallengeUnlocker.DailyChallengeUnlocked -= UpdateDcLocalization;
        Navigation.ScreenPushed -= OnScreenPushed;
        categorySetManager.CategoriesRefreshed -= UpdateJournalButtonState;
        adManager.HideBanner();
        base.OnClose();
    }

    public override void OnResume()
    {
        base.OnResume();
        // The journal may have been open on top and have marked categories as seen, so the pip is
        // computed again.
        UpdateJournalButtonState();
    }

    protected override void OnStarted() => telemetryWrapper.ReportLoadTime();

    /// <summary>The coins always stand over the map, and an event below them.</summary>
    protected override void OnFrame(float delta)
    {
        // The local name events hides the field of timed events: here it is the object that holds
        // their progress bars.
        var (events, lowest) = (LiveOpsEventProgressBarParent, balanceBar.Object);
        for (var i = 0; i < events.Children.Count; i++)
        {
            // One active bar is enough, and the holder is measured instead of the bar itself.
            if (events.Children[i].Active) lowest = events;
        }

        // Positions below the top edge are negative, so subtracting one adds the distance from the
        // top. With an active event bar this gives 160 - (-150) = 310. It is set every frame, so a
        // bar that appears or goes needs no notice.
        mapPresenter.Map.LockedChapterView.Band.TakenFromAbove = lowest.Box.Size.Y - lowest.Box.Position.Y;
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        mapPresenter.LevelClicked += mapGame.PlayLevelFromMap;
        dailyChallengeUnlocker.DailyChallengeUnlocked += UpdateDcLocalization;
        Navigation.ScreenPushed += OnScreenPushed;
        categorySetManager.CategoriesRefreshed += UpdateJournalButtonState;
        journalButton.Clicked += OnJournalButtonClick;
        balanceBar.Show(true);
        balanceBar.ShowShopButton();
        // The bars become children of the holder that OnFrame searches for active ones.
        foreach (var timedEvent in events) progressBarFactory.CreateForMap(timedEvent, LiveOpsEventProgressBarParent);
        navigationButtons.SubscribeClick(NavigationButtonType.PlayLevel, OnClickPlay);
        navigationButtons.SubscribeClick(NavigationButtonType.Settings, OnClickSettings);
        navigationButtons.SubscribeClick(NavigationButtonType.DailyChallenge, OnClickDailyChallenge);
        UpdateNavigationButtons();
        UpdateJournalButtonState();
        // When the loader is already done there is nothing to wait for here, and the late
        // introduction is not started.
        if (!eventLoader.InitializationCompleteTask.IsCompleted) Run(IntroduceLateEvent);
    }

    /// <summary>
    /// Called on loading and again once late level data has arrived, since the label depends on
    /// whether the level exists.
    /// </summary>
    void UpdateNavigationButtons()
    {
        var level = records.MaxMapLevelUnlocked;
        // If level 12 exists, the key takes the number and Param0 is "12". If it does not, the key
        // is "Play"; the parameter is set all the same.
        navigationButtons.SetButtonLocalizeKey(NavigationButtonType.PlayLevel, chapterLevelManager.DoesLevelExist(level) ? "2.02/home/play_level_n" : "Play");
        navigationButtons.SetButtonLocalizeParam(NavigationButtonType.PlayLevel, "Param0", $"{level}");
        navigationButtons.SetPlayButtonVisuals(hardLevelVisualsHelper.GetIsHardLevelVisuals(level));

        // Comes before UpdateDcLocalization, which reads IsUnlocked and should find the state
        // after this update.
        dailyChallengeUnlocker.UpdateDcButtonLockState();
        UpdateDcLocalization();
        navigationButtons.SetState(TileGameConfig.DailyChallengeConfig.Enabled ? NavigationButtonsStates.SagaMapDcOn : NavigationButtonsStates.SagaMapDcOff);
    }

    /// <summary>
    /// Also the handler of DailyChallengeUnlocked, so the lock and the label change while the
    /// screen stands open.
    /// </summary>
    void UpdateDcLocalization()
    {
        var isUnlocked = dailyChallengeModel.IsUnlocked;
        navigationButtons.SetDailyChallengeLocked(!isUnlocked);
        navigationButtons.SetButtonLocalizeKey(NavigationButtonType.DailyChallenge, isUnlocked ? "daily_challenge/unlocked_button" : "2.02/daily_challenge/locked_button");
        navigationButtons.SetButtonLocalizeParam(NavigationButtonType.DailyChallenge, "Param0", $"{TileGameConfig.DailyChallengeConfig.UnlockLevel}");
    }

    /// <summary>The journal opens with the photo of the first place that is done. A photo that is still to come is no news yet.</summary>
    void UpdateJournalButtonState()
    {
        // Skipping loses nothing: everything below is computed from the records, and
        // OnRainbowVanished calls again after clearing the flag.
        if (isPhotoUnderWay) return;
        var config = chapterLevelManager.ChaptersConfig;
        // Chapter index 1 or more means that the highest unlocked level lies beyond the first
        // chapter. The last level is asked for separately, because after winning it no further
        // level leads into another chapter.
        var hasPhotos = config != null && (config.GetChapterIndexForLevel(records.MaxMapLevelUnlocked) >= 1 || config.IsLastLevel(records.MaxLevelNumberWon));
        // True if a chapter ends between the last unlock shown and the highest level won, both
        // included. A chapter ending at 20 counts with 20 shown and 20 won, and no longer with 21
        // shown. Without a config or chapters the result is null.
        var isPhotoAhead = config?.Chapters?.Exists(chapter => chapter.LevelNumberFinish >= records.LastLevelUnlockShown && chapter.LevelNumberFinish <= records.MaxLevelNumberWon);
        journalButton.SetUnlocked(TileGameCategorySetManager.PolaroidsJournalEnabled && TileGameCategorySetManager.PolaroidFtueShown && hasPhotos);
        // Comparing with true lets null count as no photo ahead, so missing chapters do not hold
        // back the pip.
        journalButton.SetRedPip(journalUnseenStateHandler.IsJournalUnseen && isPhotoAhead != true);
    }

    void OnJournalButtonClick()
    {
        // Until the categories are there a click neither logs nor opens anything.
        if (categorySetManager.Categories is not { } categories) return;
        PolaroidJournalAnalytics.LogJournalButtonClick(
            journalUnseenStateHandler.HasUnseenCategory, journalUnseenStateHandler.HasUnseenPolaroid, Intent.SourceScreenName, records.MaxMapLevelUnlocked);
        Navigation.Push<JournalScreen, JournalScreenIntent>(new(categories));
    }

    void OnClickPlay() => mapGame.PlayNextNewLevel(TileGameAnalytics.MapName, mapGame.FlowAdPlacements.HomeToGame);

    void OnClickSettings() => Navigation.Push<SettingsScreen, SettingsIntent>(new() { State = SettingsScreenStates.Home });

    void OnClickDailyChallenge() => ShowDailyChallenge().Forget();

    async Task ShowDailyChallenge()
    {
        // Comes before the check, which then judges the updated scrapbook.
        dailyChallengeModel.UpdateCurrentScrapbook();
        if (dailyChallengeModel.CantShowDcScreen())
        {
            await dailyChallengePopups.ShowDcRequiresInternetPopup();
            return;
        }

        // Covers the ad alone: the hold ends before the navigation below, also if the ad throws.
        // IsAtRest reads the same block, so a late event is not introduced meanwhile.
        using (blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.Hold(LeavingBlock))
            await adManager.ShowInterstitialAsync("dc_saga_to_scrap").OrGoOn();
        await navigationHelper.ShowDailyChallengesScreen(-1);
    }

    /// <summary>Looks for them, since those of the last run come without an event.</summary>
    async Task ShowMapOnceThereAreLevels(CancellationToken stop)
    {
        await Wait.Until(() => chapterLevelManager.ChaptersConfig != null, stop);
        // DoesLevelExist may answer differently now, so the labels are chosen again before the map
        // appears.
        UpdateNavigationButtons();
        await mapPresenter.Show();
    }

    /// <summary>Its answer or its look may arrive when the map has shown all that waited for it, and the player looks around.</summary>
    async Task IntroduceLateEvent(CancellationToken stop)
    {
        // Both conditions must hold at the same check. Waiting for one after the other would let
        // the player open a screen in between.
        await Wait.Until(() => eventLoader.InitializationCompleteTask.IsCompleted && IsAtRest(), stop);
        // One at a time, so two unlocks do not overlap. IsAtRest is not asked again between them.
        foreach (var timedEvent in events) await timedEvent.Unlocker.TryUnlock().OrGoOn();
    }

    /// <summary>
    /// True if no project screen is open, this screen is on top of a scene navigation that takes
    /// input, and no button block, ad or scene transition is going on. If the pattern does not
    /// match, the result is false and top is not read.
    /// </summary>
    bool IsAtRest() =>
        navigationContainer is { ProjectNavigation.Stack.Count: 0, SceneNavigation: NavigationScreen { InputEnabled: true, Stack: [.., var top] } } && top == this
        && !blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.IsBlocked && !adManager.IsShowingAd && !sceneLoader.IsDuringTransition;

    void OnScreenPushed(UIScreenWithoutIntent screen)
    {
        // Called for other pushed screens too; the one that shows a finished chapter matters here.
        if (screen is not ChapterCompletedScreen photo) return;
        // Subscribed before the journal is checked, so the log is also written when the journal is
        // disabled.
        photo.PolaroidStampShowed += LogPhoto;
        if (!TileGameCategorySetManager.PolaroidsJournalEnabled) return;

        // From here until the rainbow vanishes UpdateJournalButtonState returns at once, so it
        // cannot undo what AwaitPhoto does to the button.
        isPhotoUnderWay = true;
        photo.SetJournalButtonPosition(journalButton.Middle);
        sequences.RainbowVanished += OnRainbowVanished;
        // The event's seconds go straight to AwaitPhoto as the time until the photo sets off.
        photo.PolaroidStampShowed += journalButton.AwaitPhoto;
        // UpdateJournalButtonState needs this flag to leave the button unlocked once the photo has
        // landed.
        TileGameCategorySetManager.PolaroidFtueShown = true;
    }

    /// <summary>
    /// The seconds are not used; the parameter is there to fit the event. Nothing is logged if no
    /// chapter is found for the highest level won.
    /// </summary>
    void LogPhoto(float seconds)
    {
        if (chapterLevelManager.ChaptersConfig?.GetChapter(records.MaxLevelNumberWon)?.Config is { } config)
            MapAnalytics.LogUserSeeAreaCompletedScreen(records.MaxLevelNumberWon, config.Theme);
    }

    void OnRainbowVanished()
    {
        // Serves one photo and then takes itself off. The flag must fall before the update, which
        // would otherwise return early.
        sequences.RainbowVanished -= OnRainbowVanished;
        isPhotoUnderWay = false;
        UpdateJournalButtonState();
    }
}
