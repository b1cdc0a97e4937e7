/*
 * Shows one scrapbook of the daily challenge, from which the player starts the next level, leafs
 * to other scrapbooks or returns to the map. Loading connects the handlers and then calls
 * TryOpenCurrentScrapbook, which picks the scrapbook, waits for one that is to come, or sends the
 * player back. ShowDisplayedScrapbook plays the opening in a fixed order, from rewards to pop-ups,
 * and starts CountDown on the way for the current scrapbook. Changes in the pictures reach the bar
 * and the play button through events. Named blocks, shared through Blocks, keep these steps from
 * getting in each other's way.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>A scrapbook of the daily challenge: its pictures, the way into the next level, and the ways to the other scrapbooks.</summary>
public sealed class ScrapbookScreen : UIScreen<ScrapbookScreenIntent>
{
    /// <summary>
    /// Opening and playing hold PlayDailyChallengeBlock under different names, so that each can
    /// release its own hold.
    /// </summary>
    const string ScreenInitializationBlock = "screen_initialization_block";
    const string PlayingALevelBlock = "playing_a_level_at_the_moment";
    const string LeavingBlock = "leaving_scrapbook";
    const string PlayUnavailableBlock = "play_challenge_unavailable";
    const float CelebrationSeconds = 1.6f;

    static readonly int Empty = NameHash.Of("Empty");

    /// <summary>
    /// Scraps burst twice, at 0 and at 0.5 seconds. After 1.6 seconds the graph returns to Empty,
    /// which ShowDisplayedScrapbook awaits before it lets a creative appear.
    /// </summary>
    static readonly Clip<ScrapbookScreen> Celebration = new("Celebration", CelebrationSeconds)
    {
        Calls = [new(0, screen => screen.scraps.Play()), new(0.5f, screen => screen.scraps.Play())],
    };

    static readonly StateGraph<ScrapbookScreen> Graph = new()
    {
        States = [new("Empty"), new("Completed") { Clip = Celebration, Next = "Empty" }],
        Transitions = [new("Completed") { From = "Empty", On = "ScrapbookCompleted" }],
    };

    public static readonly Template<ScrapbookScreen> Template = new(screen =>
    {
        // Back is handled by OnAndroidBackPressed instead, which leaves by the same way as the
        // button to the map.
        screen.AndroidBackClosesScreen = false;
        // The header and the buttons are made before the tree, because their objects are placed in
        // it below.
        screen.screenHeader = new(screen.ShowPreviousScrapbook, screen.ShowNextScrapbook);
        screen.navigationButtons = NavigationButtons.Template.Create();
        // The pictures end where the header begins, and reach 20 units behind the bar at the
        // bottom.
        var pictures = screen.pictures.Object;
        (pictures.Box.OffsetMin, pictures.Box.OffsetMax) = (new(0, NavigationButtons.BarHeight - 20), new(0, -DcScreenTop.Height));
        return new("Scrapbook")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen],
            Children =
            [
                new("Page") { Box = { Anchors = Anchors.Fill }, Components = [new Image { Sprite = Art.Page, Fit = ImageFit.Cover, FillsWindow = true }, new HitArea()] },
                pictures,
                screen.moreAdventures = ComingScrapbook.Create(new()),
                screen.screenHeader.Object,
                new("Scraps") { Box = { Size = default, Position = new(0, 400) }, Components = [screen.scraps, screen.scrapbookAnimator] },
                screen.navigationButtons.Object,
                screen.scrapbookEnded = Texts.Place(Texts.Sentence(40), "daily_challenge/more_adventures_soon", Anchors.Bottom, new(720, 150), new(80, 44)),
            ],
        };
    });

    readonly Animator scrapbookAnimator = new(Graph);
    readonly ScrapbookPictures pictures = new();
    readonly Particles scraps = new() { Settings = MapEffects.Scraps with { Burst = 60, Maximum = 120, Speed = (600, 1800) } };
    [Service] readonly DailyChallenge dailyChallenge = null!;
    [Service] readonly IDailyChallengeModel dailyChallengeModel = null!;
    [Service] readonly DailyChallengePopups dailyChallengePopups = null!;
    [Service] readonly INavigationHelper navigationHelper = null!;
    [Service] readonly ITransitionsView transitionsView = null!;
    [Service] readonly LiveOpsCreativesQueue creativesQueue = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly IDateTimeProvider dateTimeProvider = null!;
    [Service] readonly Blocks blocks = null!;
    DcScreenTop screenHeader = null!;
    NavigationButtons navigationButtons = null!;
    SceneObject moreAdventures = null!, scrapbookEnded = null!;
    /// <summary>
    /// What the play button acts on. It is refreshed for the current scrapbook alone, so on a past
    /// one it keeps its last value.
    /// </summary>
    DailyChallengeSegmentState currentSegmentState = DailyChallengeSegmentState.Locked;
    DateTime lastTimeUpdateDate;

    /// <summary>
    /// Kept in the model, not here, because ScrapbookPages works out the neighbours from the model.
    /// It must be set before ShowPages can be right.
    /// </summary>
    Scrapbook? DisplayedScrapbook { get => dailyChallengeModel.DisplayedScrapbook; set => dailyChallengeModel.DisplayedScrapbook = value; }

    bool IsCurrentScrapbookDisplayed => dailyChallengeModel.IsCurrentScrapbookDisplayed;

    CommonBlock AllButtonsBlock => blocks.NavigationButtonBlocks.AllNavigationButtonsBlock;

    CommonBlock PlayButtonBlock => blocks.NavigationButtonBlocks.GetNavigationButtonBlock(NavigationButtonType.PlayChallenge)!;

    public override void OnClose()
    {
        adManager.HideBanner();
        base.OnClose();
    }

    public override async Task StartCloseAnimation()
    {
        // The screen's own closing waits for the middle of the transition, so the two do not start
        // together.
        transitionsView.Show();
        await transitionsView.WaitForMidPoint().OrGoOn();
        await base.StartCloseAnimation().OrGoOn();
    }

    public override void OnAndroidBackPressed()
    {
        // Either block turns Back off. ShowMap holds the first one during its advert, so pressing
        // Back again does not start a second departure.
        var isBlocked = AllButtonsBlock.IsBlocked || blocks.NavigationButtonBlocks.GetNavigationButtonBlock(NavigationButtonType.BackToMap)!.IsBlocked;
        if (!isBlocked) BackToMap();
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        pictures.Changed += UpdateCurrentSegmentStateAndPlayChallengeButton;
        pictures.Changed += models => screenHeader.SetScrapbookProgress(PartWon(models));
        pictures.SegmentClicked += state => TryPlayChallenge(state).Forget();
        pictures.SegmentStateChanged += UpdatePlayButtonAvailability;
        pictures.TimerUpdated += ShowTimeOnPlayButton;
        navigationButtons.SubscribeClick(NavigationButtonType.BackToMap, BackToMap);
        // The state is read at the click, not at the subscription, so the button follows every
        // later change of currentSegmentState.
        navigationButtons.SubscribeClick(NavigationButtonType.PlayChallenge, () => TryPlayChallenge(currentSegmentState).Forget());
        navigationButtons.SubscribeClick(NavigationButtonType.DcToday, () => Show(ScrapbookPages.MoreAdventures));
        // Until a scrapbook is chosen, null makes the handler of pictures.Changed return early
        // instead of reading the scrapbook of an earlier visit.
        DisplayedScrapbook = null;

        // What the last level left behind.
        blocks.ScrapbookUpdateBlock.Clear();
        blocks.PlayDailyChallengeBlock.Clear();
        TryOpenCurrentScrapbook().Forget();
    }

    static float PartWon(IReadOnlyList<DailyChallengePictureModel> models)
    {
        // Clear counts as won too, as it is not below Completed. With 3 of 12 pieces won the
        // result is 0.25; the cast keeps the division from giving 0, and a scrapbook without
        // pieces gives 0 rather than NaN.
        var segments = models.SelectMany(picture => picture.Segments).ToList();
        return segments.Count == 0 ? 0 : (float)segments.Count(segment => segment.State >= DailyChallengeSegmentState.Completed) / segments.Count;
    }

    async Task TryOpenCurrentScrapbook()
    {
        // This hold outlives the method: ShowDisplayedScrapbook releases it in its finally. While
        // the player waits for a scrapbook to come, playing therefore stays blocked.
        blocks.PlayDailyChallengeBlock.Block(ScreenInitializationBlock);
        SetBar(NavigationButtonsStates.EmptyScrapbook);
        ShowPages();
        screenHeader.SetState(DcHeaderStates.PastScrapbook);
        screenHeader.SetCaptionLocalizeKey(null);
        var status = dailyChallengeModel.UpdateCurrentScrapbook();
        // An explicit id that equals the current one takes the same path as -1, with its checks
        // and its waiting. Any other id skips them, so a past scrapbook opens even when there is
        // no current one.
        var isCurrent = Intent.ScrapbookId == -1 || Intent.ScrapbookId == dailyChallengeModel.CurrentScrapbook?.Id;
        if (isCurrent && !await CanShowCurrentScrapbook(status))
        {
            // ShowDisplayedScrapbook would do this, but it is not reached here, and the expired
            // rewards are due all the same.
            dailyChallengeModel.GiveExpiredRewards();
            return;
        }

        DisplayedScrapbook = isCurrent ? dailyChallengeModel.CurrentScrapbook : dailyChallengeModel.GetScrapbook(Intent.ScrapbookId);
        if (DisplayedScrapbook == null) Log.Error($"Failed to open scrapbook with id {Intent.ScrapbookId}");
        else await ShowDisplayedScrapbook(DisplayedScrapbook);
    }

    async Task<bool> CanShowCurrentScrapbook(DailyChallengeStatus status)
    {
        // There are three outcomes: true lets the scrapbook open; false with WaitForScrapbook
        // running leaves the announcement on the screen; false after the pop-up sends the player
        // back to the map.
        if (!dailyChallengeModel.CantShowDcScreen())
        {
            if (!dailyChallengeModel.WaitingForMoreAdventures() && status != DailyChallengeStatus.InvalidData) return true;
            Run(WaitForScrapbook);
            return false;
        }

        moreAdventures.Active = false;
        await dailyChallengePopups.ShowDcRequiresInternetPopup();
        BackToMap();
        return false;
    }

    /// <summary>One may begin, or arrive, while the player reads that it comes soon.</summary>
    async Task WaitForScrapbook(CancellationToken stop)
    {
        // The first look comes after a second, not at once. While the buttons are blocked the
        // model is not asked, so a new scrapbook does not open in the middle of leaving. Once
        // found, it goes through the whole opening again.
        do await Wait.Seconds(1, stop);
        while (AllButtonsBlock.IsBlocked || dailyChallengeModel.UpdateCurrentScrapbook() != DailyChallengeStatus.HasCurrentScrapbook);
        await TryOpenCurrentScrapbook();
    }

    async Task ShowDisplayedScrapbook(Scrapbook scrapbook)
    {
        try
        {
            // These three holds last to the end of the try, pop-ups and creative included, and are
            // released on an early return or an exception as well.
            using var scrolling = blocks.ScrapbookScrollBlock.Hold(ScreenInitializationBlock);
            using var leaving = AllButtonsBlock.Hold(ScreenInitializationBlock);
            using var leafing = blocks.SwitchBetweenScrapbooksBlock.Hold(ScreenInitializationBlock);
            dailyChallengeModel.GiveExpiredRewards();
            scrapbook.IsPlayerNotified = true;
            moreAdventures.Active = false;
            if (IsCurrentScrapbookDisplayed) SetBar(scrapbook.AllSegmentsPassed ? NavigationButtonsStates.DailyChallengeCompleted : NavigationButtonsStates.DailyChallenge);
            InitializeHeader(scrapbook);

            // The index of the picture that has changed, negative if there is none.
            var updatedPicture = await pictures.InitializePictures();
            // Remembered before the rewards are given, because the choice of the pop-up further
            // down depends on whether this visit had any.
            var hasCurrentRewards = dailyChallengeModel.HasCurrentRewardsFor(scrapbook);
            if (hasCurrentRewards) await pictures.GiveCurrentRewards().OrGoOn();
            // The screen may have been closed during the rewards. Leaving here also skips the
            // saving below, so the next visit still compares with the older data.
            if (!Object.Exists()) return;
            await pictures.TryShowGlareForCompletePicture(updatedPicture);
            if (updatedPicture >= 0 && scrapbook.AllSegmentsPassed)
            {
                scrapbookAnimator.Trigger("ScrapbookCompleted");
                // Advancing by no time lets the trigger take effect now. Otherwise the wait for
                // Empty below could find the animator still in its old Empty and end before the
                // celebration.
                scrapbookAnimator.Advance(0);
            }

            // Saved after the changes have been shown: what is stored here counts as seen at the
            // next visit.
            ScrapbookScreenData.SavePreviousScreenData(scrapbook.GetPictureModels(), scrapbook.Id);
            if (IsCurrentScrapbookDisplayed) Run(CountDown);
            await pictures.FocusCurrentPicture();
            // This pop-up is for a player who comes back to a finished scrapbook that still has
            // time left. A visit that has just paid rewards goes without it.
            if (IsCurrentScrapbookDisplayed && scrapbook is { IsExpired: false, AllSegmentsPassed: true } && !hasCurrentRewards)
                await dailyChallengePopups.ShowDcMoreAdventuresPopup();
            await scrapbookAnimator.WaitForState(Empty);
            await creativesQueue.TryShowCreative();
        }
        finally
        {
            // Releases what TryOpenCurrentScrapbook blocked, whichever way the opening ended.
            blocks.PlayDailyChallengeBlock.Unblock(ScreenInitializationBlock);
        }
    }

    void InitializeHeader(Scrapbook scrapbook)
    {
        screenHeader.SetState(IsCurrentScrapbookDisplayed ? DcHeaderStates.CurrentScrapbook : DcHeaderStates.PastScrapbook);
        screenHeader.SetCaptionLocalizeKey(scrapbook.CaptionLocalizationKey);
        // Set before UpdateTimer, which would otherwise take the first call for a new day and
        // update the pictures before InitializePictures has run.
        lastTimeUpdateDate = dateTimeProvider.CurrentDateTime.Date;
        UpdateTimer();
        ShowPages();
    }

    void ShowPages()
    {
        // Worked out anew at each call, because the neighbours change when the current scrapbook
        // ends; CountDown calls this again for that reason. A missing neighbour hides its arrow.
        var pages = ScrapbookPages.Of(dailyChallengeModel);
        screenHeader.UpdateBreadcrumbs(pages.Count, pages.Selected);
        screenHeader.SetLeftArrowActive(pages.Previous != null);
        screenHeader.SetRightArrowActive(pages.Next != null);
    }

    void ShowPreviousScrapbook() => LeafTo(ScrapbookPages.Of(dailyChallengeModel).Previous, isNext: false);

    void ShowNextScrapbook()
    {
        if (!IsCurrentScrapbookDisplayed) LeafTo(ScrapbookPages.Of(dailyChallengeModel).Next, isNext: true);
    }

    void LeafTo(int? id, bool isNext)
    {
        // The id is null at either end of the row. The block covers the opening and the advert
        // before the map.
        if (id == null || blocks.SwitchBetweenScrapbooksBlock.IsBlocked) return;
        TileGameAnalytics.LogNavigatedBetweenScrapbooks(id.Value, isNext);
        Show(id.Value);
    }

    void Show(int scrapbookId) => navigationHelper.ShowDailyChallengesScreen(scrapbookId).Forget();

    void BackToMap() => ShowMap().Forget();

    async Task ShowMap()
    {
        // Held while the advert is shown, so that neither a button nor an arrow starts another way
        // out. Both are released before the map is asked for.
        using (AllButtonsBlock.Hold(LeavingBlock))
        using (blocks.SwitchBetweenScrapbooksBlock.Hold(LeavingBlock))
        {
            await adManager.ShowInterstitialAsync("dc_scrap_to_saga").OrGoOn();
        }

        await navigationHelper.ShowMap(TileGameScreenNames.Scrapbook, -1);
    }

    /// <summary>Unless the game opens, everything can be pressed again.</summary>
    async Task TryPlayChallenge(DailyChallengeSegmentState state)
    {
        if (blocks.PlayDailyChallengeBlock.IsBlocked) return;
        // Set before the first await, so a second click that comes during the advert or the
        // loading is turned away above.
        SetPlaying(true);
        var isOpened = false;
        try
        {
            if (state == DailyChallengeSegmentState.Unlockable)
            {
                // Without the reward nothing is unlocked, and the finally makes the buttons work
                // again. With it, the same click goes on to PlayGame below.
                if (!await adManager.ShowRewardedVideoAsync("dc_purchase_segment")) return;
                dailyChallenge.UnlockNextLevel();
                pictures.UpdatePictures();
            }
            else if (state != DailyChallengeSegmentState.Playable)
            {
                throw new ArgumentException($"Trying to interact with a segment with not interactable state: {state}");
            }

            isOpened = await dailyChallenge.PlayGame();
        }
        finally
        {
            // An opened game keeps both blocks, which OnScreenLoaded clears at the next loading. A
            // refused advert, an exception or a game that did not open releases them here.
            if (!isOpened) SetPlaying(false);
        }
    }

    void SetPlaying(bool isPlaying)
    {
        // The first block turns away further attempts to play; the second keeps CountDown from
        // making the scrapbook a past one meanwhile.
        blocks.PlayDailyChallengeBlock.SetBlocked(PlayingALevelBlock, isPlaying);
        blocks.ScrapbookUpdateBlock.SetBlocked(PlayingALevelBlock, isPlaying);
    }

    void UpdateCurrentSegmentStateAndPlayChallengeButton(IReadOnlyList<DailyChallengePictureModel> models)
    {
        if (DisplayedScrapbook is not { } scrapbook) return;
        if (!IsCurrentScrapbookDisplayed)
        {
            SetBar(NavigationButtonsStates.PastScrapbook);
            return;
        }

        // The finished case comes first, so that no current piece is looked up when none is left
        // to play.
        currentSegmentState = scrapbook.AllSegmentsPassed
            ? DailyChallengeSegmentState.Completed
            : models[scrapbook.CurrentPictureIndex].Segments[scrapbook.CurrentSegmentInPicture].State;
        // LockedWithTimer, Unlockable and Playable share the last bar; their differences are shown
        // by the text and the block of the button.
        SetBar(currentSegmentState switch
        {
            DailyChallengeSegmentState.Locked => NavigationButtonsStates.DailyChallengeLocked,
            DailyChallengeSegmentState.Completed => NavigationButtonsStates.DailyChallengeCompleted,
            _ => NavigationButtonsStates.DailyChallenge,
        });
        // Pieces with a timer wait for midnight: at 21:30 the button shows two and a half hours.
        // Later values arrive through pictures.TimerUpdated.
        if (currentSegmentState == DailyChallengeSegmentState.LockedWithTimer)
            ShowTimeOnPlayButton(TimeFormatHelper.FormatSegmentTime(dateTimeProvider.CurrentDateTime.Date.AddDays(1) - dateTimeProvider.CurrentDateTime));
        else
            navigationButtons.SetButtonLocalizeKey(NavigationButtonType.PlayChallenge, currentSegmentState == DailyChallengeSegmentState.Unlockable ? "daily_challenge/play_button_watch_ad" : "daily_challenge/play_daily_challenge");
        UpdatePlayButtonAvailability();
    }

    void UpdatePlayButtonAvailability()
    {
        navigationButtons.SetPlayChallengeSegmentState(currentSegmentState);
        // An advert can be gone or arrive without a change of the piece, so Unlockable asks the ad
        // manager each time this runs.
        PlayButtonBlock.SetBlocked(PlayUnavailableBlock, currentSegmentState switch
        {
            DailyChallengeSegmentState.LockedWithTimer => true,
            DailyChallengeSegmentState.Unlockable => !adManager.HasCachedRewardedVideo,
            _ => false,
        });
    }

    /// <summary>Where nothing more can be played, the bar tells what comes.</summary>
    void SetBar(NavigationButtonsStates state)
    {
        // Other methods change the bar through here, which keeps the text beside it in step with
        // the buttons.
        navigationButtons.SetState(state);
        scrapbookEnded.Active = state is NavigationButtonsStates.DailyChallengeLocked or NavigationButtonsStates.DailyChallengeCompleted;
    }

    void ShowTimeOnPlayButton(string time)
    {
        navigationButtons.SetButtonLocalizeKey(NavigationButtonType.PlayChallenge, "2.02/daily_challenge/play_button_timer_template");
        navigationButtons.SetButtonLocalizeParam(NavigationButtonType.PlayChallenge, "Param0", time);
    }

    /// <summary>When its time is up, the scrapbook on the screen is a past one. A piece that is being opened may still be played.</summary>
    async Task CountDown(CancellationToken stop)
    {
        bool isOver;
        do
        {
            // While a piece is being opened UpdateTimer is not called, and the time in the header
            // stands still. The block is checked again after the wait, since a level may have been
            // started in that second; the loop then goes on until the block is gone.
            isOver = !blocks.ScrapbookUpdateBlock.IsBlocked && UpdateTimer();
            await Wait.Seconds(1, stop);
        }
        while (!isOver || blocks.ScrapbookUpdateBlock.IsBlocked);
        pictures.UpdatePictures();
        ShowPages();
        // Comes after UpdatePictures, whose handlers may set the bar too, so this state is the one
        // that remains.
        SetBar(NavigationButtonsStates.PastScrapbook);
        screenHeader.SetRightArrowAttractUser(true);
    }

    /// <summary>True in the last second of the current scrapbook.</summary>
    bool UpdateTimer()
    {
        // Without a current scrapbook its time counts as over, which lets CountDown finish.
        if (dailyChallengeModel.CurrentScrapbook is not { } scrapbook) return true;
        var today = dateTimeProvider.CurrentDateTime.Date;
        // At midnight pieces that waited for the new day can change, so the pictures are updated
        // once per date.
        if (today > lastTimeUpdateDate)
        {
            lastTimeUpdateDate = today;
            pictures.UpdatePictures();
        }

        // With 0.4 seconds left the header shows zero and the result is true; with exactly 1
        // second it is still false. The wait in CountDown then lets the rest run out.
        var isOver = scrapbook.TimeRemaining < TimeSpan.FromSeconds(1);
        screenHeader.SetTimerText(ScrapbookTimeText.Of(scrapbook, isOver ? TimeSpan.Zero : scrapbook.TimeRemaining));
        return isOver;
    }
}
