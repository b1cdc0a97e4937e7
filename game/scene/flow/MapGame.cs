/*
 * Leads every start of a level through PlayLevel, which sets LevelNumber and lets LoadGame check
 * the blocks, build the GameModelData and load the game scene. AppStart chooses between map and
 * level and prepares the tutorial fields, which LoadGame reads at the next level that really
 * starts. Flow decides which ad placements and which level provider apply, and it changes when the
 * random flow is activated.
 */
using Engine;

namespace Tiles;

/// <summary>Starts the levels of the map, and decides whether a new player sees the map or level 1 first.</summary>
public sealed class MapGame(
    NavigationHelper navigationHelper,
    Records records,
    ITileGameChapterLevelManager chapterLevelManager,
    MapLevelProvider mapLevelProvider,
    MapLevelPopupsHandler mapLevelPopupsHandler,
    MapLevelUnlockers mapLevelUnlockers,
    LockedChapterView lockedChapterView,
    TutorialHelper tutorialHelper,
    GameTypeFlowHelperProvider gameTypeFlowHelperProvider,
    ProgressionMapAssetBundles assetBundles,
    GameBackgroundSpriteProviderMap backgrounds,
    ISceneLoader sceneLoader,
    IPopupManagerHelper popupManagerHelper,
    INetworkStateProvider networkStateProvider) : IInitializable
{
    const string AppStartSource = "App_Start";
    const string MapSource = "Map";
    const string GameEndSource = "Game_End";

    /// <summary>
    /// Nothing here resets it, so the random flow stays on for the life of this object.
    /// </summary>
    bool isRandomFlowActive;
    string? tutorialSource;
    bool shouldRequestTutorial;
    bool isLoadingGame;

    /// <summary>The level about to be played. What could not be downloaded of its chapter's looks is tried again.</summary>
    public int LevelNumber
    {
        get;
        private set
        {
            // An unchanged number ends here, so bundles are requested only when the level changes.
            if (value == field) return;
            field = value;
            assetBundles.EnsureNeededBundlesLoaded(value);
        }
    } = 1;

    /// <summary>Random levels once all others are done and the player has asked for them.</summary>
    public string Flow => isRandomFlowActive ? GameTypeFlow.SagaRandom : GameTypeFlow.SagaSequential;

    public GameTypeFlowHelper GameTypeFlowHelper => gameTypeFlowHelperProvider.Get(Flow);

    public IFlowAdPlacements FlowAdPlacements => GameTypeFlowHelper.AdPlacements;

    /// <summary>Of the place where the player is.</summary>
    public int? CurrentChapterId =>
        (chapterLevelManager.ChaptersConfig?.GetChapter(records.MaxMapLevelUnlocked) ?? chapterLevelManager.ChaptersConfig?.Chapters?.LastOrDefault())?.Id;

    public void Initialize()
    {
        mapLevelPopupsHandler.RandomFlowActivated += OnRandomFlowActivated;
        LevelNumber = records.MaxMapLevelUnlocked;
    }

    /// <summary>The map, or level 1 for a new player.</summary>
    public async Task AppStart()
    {
        // Has to come before the check below, which sends anyone whose tutorial counts as shown to
        // the map.
        if (records.MaxLevelNumberWon > 0) tutorialHelper.WasTutorialShown = true;
        shouldRequestTutorial = tutorialHelper.ShouldShowOnAppStart;
        if (tutorialHelper.WasTutorialShown || TileGameConfig.FlowAfterFirstSplashScreen != AfterFirstSplashOptions.ToTutorial)
        {
            // The request for a tutorial stays open on the map, so the first level started from
            // there can still take it up, with the map as its source.
            tutorialSource = MapSource;
            await navigationHelper.ShowMap(AppStartSource, -1);
            await popupManagerHelper.ShowPopups(AppStartSource, incrementGameStartCount: false).OrGoOn();
            return;
        }

        // With no tutorial to ask for, it counts as shown right away.
        if (!shouldRequestTutorial) tutorialHelper.WasTutorialShown = true;
        tutorialSource = AppStartSource;
        // PlayNextLevel asks for the level after LevelNumber, so 0 makes it begin with the first.
        LevelNumber = 0;
        PlayNextLevel(AppStartSource, "");
    }

    /// <summary>A closed node does nothing.</summary>
    public void PlayLevelFromMap(int levelNumber)
    {
        // With level 12 as the highest unlocked, nodes up to 12 start and 13 does not, unless the
        // configuration opens every level.
        if (TileGameConfig.EnablePlayEveryLevel || records.MaxMapLevelUnlocked >= levelNumber) PlayLevel(levelNumber, MapSource, FlowAdPlacements.HomeToGame);
    }

    public void PlayNextNewLevel(string screenName, string adPlacement)
    {
        // Goes to the highest unlocked level, even if the player has just repeated an older one.
        // If that level does not exist, the connection decides which popup is shown.
        LevelNumber = records.MaxMapLevelUnlocked;
        if (chapterLevelManager.DoesLevelExist(LevelNumber)) PlayLevel(LevelNumber, screenName, adPlacement);
        else if (networkStateProvider.IsConnected) mapLevelPopupsHandler.ShowNoNewLevelsPopup().Forget();
        else mapLevelPopupsHandler.ShowAllLevelsCompletedCongratsPopup().Forget();
    }

    /// <summary>
    /// The level provider is not null here because Flow yields only the two saga flows, and both
    /// are installed with one. A win and a loss are reported as the same source; other sources pass
    /// unchanged.
    /// </summary>
    public void PlayNextLevel(string source, string adPlacement) => PlayLevel(
        GameTypeFlowHelper.LevelNumberProvider!.GetNextLevelNumber(LevelNumber),
        source is "game_win" or "game_loss" ? GameEndSource : source,
        adPlacement);

    public void PlayLevel(int levelNumber, string screenName, string adPlacement)
    {
        // Has to be set first, since LoadGame reads the property. It keeps the new number even
        // when LoadGame then refuses to start.
        LevelNumber = levelNumber;
        LoadGame(screenName, adPlacement).Forget();
    }

    void OnRandomFlowActivated()
    {
        // Has to come first: the level provider and the ad placement in the next line both depend
        // on Flow.
        isRandomFlowActive = true;
        PlayNextLevel(TileGameScreenNames.AllLevelsCompleted, FlowAdPlacements.HomeToGame);
    }

    async Task LoadGame(string screenName, string adPlacement)
    {
        if (mapLevelUnlockers.IsBlockingPlaying || lockedChapterView.IsBlockingPlayer) return;
        // Drops a start while another is under way, and one whose level cannot be found. No await
        // lies between this check and setting the flag, so a second call on the same thread cannot
        // slip in.
        if (isLoadingGame || sceneLoader.IsDuringTransition || mapLevelProvider.GetLevel(LevelNumber) is not { } level) return;
        isLoadingGame = true;
        try
        {
            // Only a classic level can carry the tutorial. The request is used up by the first
            // level that gets this far, whatever its type, while a start refused above leaves it
            // open.
            var isTutorial = shouldRequestTutorial && level.Type == LevelType.Classic;
            shouldRequestTutorial = false;
            var data = new GameModelData
            {
                GameTypeFlowHelper = GameTypeFlowHelper,
                Level = level,
                LevelNumber = LevelNumber,
                IconsOffset = chapterLevelManager.ChaptersConfig?.GetChapter(LevelNumber)?.Config?.IconsOffset ?? 0,
                GameSourceScreenName = screenName,
                ToGameAdPlacement = adPlacement,
                TutorialSource = isTutorial ? tutorialSource : null,
            };
            // The largest picture of the game takes longest to paint, and the cover closes meanwhile.
            backgrounds.GetGameBackgroundSprite(LevelNumber)?.PaintAhead();
            await popupManagerHelper.ShowPopups(TileGameAnalytics.GameScreenName, incrementGameStartCount: true).OrGoOn();
            await sceneLoader.LoadScene(TileGameScenes.GameScene, showTransition: true, new()
            {
                TransitionDirection = SceneTransitionDirection.MetaToGame,
                GameSceneActivationContextData = new(GameType.SagaMap, data),
            });
        }
        finally
        {
            // Runs after an exception too; otherwise no level could be started again.
            isLoadingGame = false;
        }
    }
}
