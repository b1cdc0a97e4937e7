/*
 * Builds a long list of buttons, each of which opens one popup or screen with made-up data, so
 * that its look can be checked without playing up to it. The list has three groups: those that
 * open anywhere, those meant for the map and those meant for a running game. Most go through the
 * navigation of the current scene, while a few need the project or daily gift navigation instead.
 * Two screens are also closed again after a short time.
 */
using System.Numerics;
using Engine;
using Halvark.UI;
using Halvark.UI.DebugElements;
using Button = Halvark.UI.DebugElements.Button;

namespace Tiles;

/// <summary>Opens popups and screens at once, for which a player would have to play long.</summary>
public sealed class DebugViewPopupsModel(
    ISceneLoader sceneLoader,
    NavigationContainer navigationContainer,
    DailyChallengePopups dailyChallengePopups,
    IRewardsAnimationParamsProvider animationParamsProvider,
    IThemeAssetsProvider themeAssetsProvider,
    LiveOpsEventFacade[] events,
    ITileGameChapterLevelManager chapterLevelManager) : IDebugViewModel
{
    /// <summary>
    /// How long the rewards and the power-up screen stay open before they are closed from here.
    /// </summary>
    const double ShowSeconds = 5;

    public DebugViewTabOrder TabOrder => DebugViewTabOrder.Popups;

    public bool IsOnlyDebugMode => true;

    public string TabName => "Popups";

    public bool ShouldShow => true;

    /// <summary>
    /// Looked up at each use, so a click reaches the navigation that the container holds at that
    /// moment. It must not be used while no scene has set one.
    /// </summary>
    INavigation Navigation => navigationContainer.SceneNavigation!;

    public IReadOnlyList<IElementModel> GetView()
    {
        // Read once for the whole list, so the buttons keep their state until the view is built
        // again.
        var isInGame = sceneLoader.ActiveScene == TileGameScenes.GameScene;
        return
        [
            Lines.Text("Popups Display"),
            Lines.Button("Show PP/TC popup", () => Navigation.Push<PPTCScreen>()),
            Lines.Button("Show Shop Loading Popup", () => Navigation.Push<TileShopScreenLoader>()),
            DailyChallengeNews("Show DC Unlocked Popup", "daily_challenge/unlock_popup_message", TileGameScreenNames.DailyChallengeUnlocked),
            Lines.Button("Show DC More Adventures Popup", () => dailyChallengePopups.ShowDcMoreAdventuresPopup().Forget()),
            Lines.Button("Show DC Internet Required Popup", () => dailyChallengePopups.ShowDcRequiresInternetPopup().Forget()),
            DailyChallengeNews("Show DC New Challenge Popup", ScrapbookEventConfig.DefaultNewDcDescriptionKey, TileGameScreenNames.DailyChallengeNewScrapbook),
            Lines.Button("Show DC Reminder Popup", () => Navigation.Push<DailyChallengeReminderScreen>()),
            Lines.Button("Show Error Shop Popup", () => Navigation.Push<ShopErrorPopup, SimplePopupIntent>(
                new ShopErrorPopupIntent { ErrorScreenName = ShopErrorPopupIntent.ConnectionFailed })),
            Lines.Button("Show Rate Us Popup", ShowRateUs),
            Lines.Button("Show Saga Map Complete Screen", () => Navigation.Push<SagaMapCompleteScreen>()),
            Lines.Button("Show Rewards Screen Popup", () => ShowRewards().Forget()),
            Tutorial("Show Tutorial Match 4 Popup", "match4_tutorial_popup"),
            Tutorial("Show Tutorial Goals Popup", "goals_tutorial_popup"),
            Tutorial("Show Tutorial Teleporting Popup", "teleporting_tiles_tutorial_popup"),
            Lines.Button("Show Daily Gift Popup", () => navigationContainer.DailyGiftNavigation.Push<DailyGiftScreen, DailyGiftScreenIntent>(
                new(ResultOf(InventoryItemIds.PowerUpUndo)))),
            Lines.Gap,
            Lines.Text("Popups listed below are only available on meta scene"),

            // Their buttons lead from the map into a level.
            .. events.SelectMany(timedEvent => new[]
            {
                OnMap($"Show {timedEvent.Kind.Name.Replace(" ", "")} Progression Screen", timedEvent.ShowProgressionScreen),
                OnMap($"Show {timedEvent.Kind.Name.Replace(" ", "")} Intro Overlay Screen", timedEvent.ShowIntro),
            }),
            OnMap("Show Level Downloading Popup", () => Navigation.Push<LevelDownloadingScreen>()),
            OnMap("Show Incompatible Screen Popup", () => Navigation.Push<IncompatibleLevelScreen>()),
            OnMap("Show Chapter Completed Popup", ShowChapterCompleted),
            OnMap("Show Game Updated Popup", () => Navigation.Push<RewardsScreen, RewardsScreenIntent>(
                new() { RewardResultData = RewardProcessor.GetRecursiveRewardResult(TileGameConfig.DefaultAppUpdateReward), Title = "update/done" })),
            OnMap("Show Update Popup", () => Navigation.Push<UpdatePopup>()),
            Lines.Gap,
            Lines.Text("Popups listed below are only available on gameplay scene"),
            .. LiveOpsEventKinds.All.SelectMany(kind => new[]
            {
                Lines.Button($"Show {kind.Name.Replace(" ", "")} Rewards Screen ( Chest )", ShowEventChest),
                Lines.Button($"Show {kind.Name.Replace(" ", "")} Rewards Screen ( Coins )", ShowEventCoins),
            }),
            InGame("Show Power Up Unlocked Popup", () => ShowPowerUpUnlocked().Forget()),
            InGame("Show DC Result Popup (Victory, Classic)", () => ShowDailyChallengeResult(GameCompletionResult.Victory)),
            InGame("Show DC Result Popup (Loss, Classic)", () => ShowDailyChallengeResult(GameCompletionResult.Loss)),
            InGame("Show Result Victory Popup", () => ShowResult(GameCompletionResult.Victory)),
            InGame("Show Result Loss Popup", () => ShowResult(GameCompletionResult.Loss)),
        ];

        // Greyed out during a game, because these screens expect the map beneath them.
        Button OnMap(string text, Action show) => Lines.Button(text, show, interactable: !isInGame);

        // The opposite of OnMap: these can be pressed in the game scene alone.
        Button InGame(string text, Action show) => Lines.Button(text, show, interactable: isInGame);
    }

    /// <summary>
    /// Gives one of each item, enough for a screen to have something to draw. Nothing here adds the
    /// items to the inventory.
    /// </summary>
    static RewardResultData ResultOf(params string[] items)
    {
        var result = new RewardResultData();
        foreach (var item in items) result.Add(item, 1);
        return result;
    }

    /// <summary>
    /// Both news popups are the same screen; the text key and the screen name tell them apart.
    /// </summary>
    Button DailyChallengeNews(string text, string description, string screenName) => Lines.Button(
        text, () => Navigation.Push<NewDailyChallengeMessageScreen, NewDailyChallengeMessageIntent>(new(description, screenName)));

    /// <summary>
    /// The three texts are found by suffix: "goals_tutorial_popup" gives
    /// "goals_tutorial_popup_title", "goals_tutorial_popup_text" and "goals_tutorial_popup_accept".
    /// A new tutorial needs all three keys.
    /// </summary>
    Button Tutorial(string text, string terms) => Lines.Button(text, () => Navigation.Push<SimplePopup, SimplePopupIntent>(new()
    {
        TitleKey = $"{terms}_title",
        MessageKey = $"{terms}_text",
        YesButtonTextKey = $"{terms}_accept",
        HasNoButton = false,
    }));

    void ShowEventCoins() => Navigation.Push<LiveOpsEventRewardsScreen, LiveOpsEventRewardsScreenIntent>(new(InventoryItemIds.Coins, 1));

    /// <summary>Events of all kinds open their chests in the same way.</summary>
    void ShowEventChest() => Navigation.Push<RewardsScreen, RewardsScreenIntent>(new() { RewardResultData = ResultOf(InventoryItemIds.Coins) });

    /// <summary>
    /// Uses the project navigation, not that of the scene, and asks for the native popup. The task
    /// is not awaited, so the answer of the player is ignored here.
    /// </summary>
    void ShowRateUs() => navigationContainer.ProjectNavigation.ShowPopup<SimplePopup>(
        new() { TitleKey = "PopupRateUsTitle", MessageKey = "PopupRateUsMessage", YesButtonTextKey = "PopupRateUsYes", NoButtonTextKey = "PopupRateUsNo" },
        forceNativePopup: true).Forget();

    /// <summary>With the photo of the first place.</summary>
    void ShowChapterCompleted()
    {
        // Both the config of chapter 1 and its thumbnail are needed; if either is missing, the
        // click does nothing.
        if (chapterLevelManager.ChaptersConfig?.GetChapter(1) is not { } chapter || themeAssetsProvider.GetThemeForChapter(chapter).ThumbnailSprite is not { } photo) return;
        Navigation.Push<ChapterCompletedScreen, ChapterCompletedIntent>(
            new() { MoveToJournal = TileGameCategorySetManager.PolaroidsJournalEnabled, PhotoPosition = Vector3.Zero, PhotoSprite = photo });
    }

    /// <summary>
    /// The screen is told to return to the map after a victory but not after a loss, so the two
    /// buttons show both variants.
    /// </summary>
    void ShowDailyChallengeResult(GameCompletionResult result) => Navigation.Push<DailyChallengeResultScreen, DailyChallengeResultIntent>(new()
    {
        CompletionResult = result,
        LevelType = LevelType.Classic,
        ShouldReturnToMap = result == GameCompletionResult.Victory,
    });

    /// <summary>
    /// The progress is fixed at level 1, neither random nor repeated, whatever level is being
    /// played, so the screen looks the same at each try.
    /// </summary>
    void ShowResult(GameCompletionResult result) => Navigation.Push<ResultScreen, ResultIntent>(new()
    {
        CompletionResult = result,
        LevelType = LevelType.Classic,
        SagaProgressData = new(1, IsRandomMode: false, IsRepeatedLevel: false),
    });

    /// <summary>
    /// Shows four rewards at once, three power-ups and coins, so that the layout with several items
    /// can be seen.
    /// </summary>
    async Task ShowRewards()
    {
        var screen = Navigation.Push<RewardsScreen, RewardsScreenIntent>(new()
        {
            RewardResultData = ResultOf(InventoryItemIds.PowerUpUndo, InventoryItemIds.PowerUpShuffle, InventoryItemIds.PowerUpMagicMatch, InventoryItemIds.Coins),
            AnimationParams = animationParamsProvider.GetRewardScreenAnimationParams(0),
        });
        await Wait.Seconds(ShowSeconds);
        // The player may have closed the screen during the wait. It is closed here only if it
        // still exists and its closing has not finished, so that it is not closed a second time.
        if (screen.Exists() && !screen.CloseTask.IsCompleted) screen.Close();
    }

    async Task ShowPowerUpUnlocked()
    {
        // The debug screen would otherwise stay in the stack beneath the popup, so it is closed
        // first if it is there.
        if (Navigation.GetScreenByTypeFromStack(typeof(DebugInfoScreen)) is { } debugScreen) debugScreen.Close();
        var screen = Navigation.Push<PowerUpUnlockScreen, PowerUpUnlockScreenIntent>(new() { PowerUpType = PowerUpConstants.PowerUpUndo });
        // Called by hand, since the screen is opened here outside the usual course of a level.
        screen.ShowHintText();
        await Wait.Seconds(ShowSeconds);
        // Leaves with its animation, where ShowRewards simply closes its screen; the same check
        // guards against a screen that has gone already.
        if (screen.Exists() && !screen.CloseTask.IsCompleted) screen.PlayCloseAnimation();
    }
}
