/*
 * Lays the ribbon, goals, hand, power-ups, coin bar and settings button over the board and
 * connects them to the game. The template builds every part, including a ribbon for each look, and
 * OnScreenLoaded fills them from the intent, registers the screen with the main game and
 * CurrentGameScreen, and starts PrepareStart. That runs what comes before the deal and then
 * completes ReadyToStartGame. OnClose takes back the registrations, while suspending and resuming
 * refresh the coins.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Stands over the board while a level is played.</summary>
public sealed class GameScreen : UIScreen<GameScreenIntent>, IGameScreen
{
    public static readonly Template<GameScreen> Template = new(screen =>
    {
        var settings = Pieces.RoundButton("Settings", ButtonStyle.Paper, 128, Art.Gear).At(Anchors.TopRight, -14, -16);
        screen.navigationButtons = new()
        {
            Buttons = new Dictionary<NavigationButtonType, HalvarkButton> { [NavigationButtonType.Settings] = settings.Get<HalvarkButton>()! },
        };
        // Card and row have the same size and place but are separate objects, so that the card can
        // lie behind the ribbons and the goals in front of them.
        var goalsPanel = GoalsPlace("Goals Card", new Image { Sprite = Art.Card });
        var goals = GoalsPlace("Goals", new Row { Gap = new(12, 0) });
        var (ribbon, match4Ribbon) = (LevelRibbon(Art.Ribbon, Inks.Coral), LevelRibbon(Art.BlueRibbon, Inks.Blue));
        // Labels of both ribbons, so that the title is written into each and it does not matter
        // which one the state shows.
        screen.levelTexts = [.. ribbon.Below<LocalisedLabel>(), .. match4Ribbon.Below<LocalisedLabel>()];
        // Lists the objects that belong to each state. A level with goals uses the classic ribbon
        // as well and adds the card and the row to it.
        screen.gameScreenState = new()
        {
            [GameScreenStates.Classic] = new(ribbon),
            [GameScreenStates.Match4] = new(match4Ribbon),
            [GameScreenStates.Goals] = new(ribbon, goalsPanel, goals),
        };
        screen.goalsListView = new(goals, GoalView.Template);
        screen.handView = HandViewUI.Template.Create();
        screen.PowerUpViewsContainer = PowerUpViewsContainer.Template.Create();
        screen.balanceBar = CoinsBalanceBar.Template.Create();
        screen.coinsAnimator = FlyingCoinsAnimator.Template.Create();
        screen.cheatOverlays = GameCheatOverlays.Template.Create();
        return new("Game Screen")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen],
            Children =
            [
                new("Navigation") { Box = { Anchors = Anchors.Fill }, Components = [screen.navigationButtons, new NavigationGroup()], Children = [settings] },
                screen.balanceBar.Object.At(Anchors.TopLeft, 30, -38),
                screen.counterPlace,
                screen.PowerUpViewsContainer.Object.At(Anchors.Bottom, 0, 90),
                screen.handView.Object.At(Anchors.Bottom, 0, 350),
                goalsPanel,
                ribbon,
                match4Ribbon,

                // In front, since they swell when the level is won.
                goals,
                screen.cheatOverlays.Object,
                screen.coinsAnimator.Object,
            ],
        };
    });

    /// <summary>
    /// Empty until OnScreenLoaded instantiates the counter into it. It has its own place among the
    /// children, which keeps the counter behind the power-ups and the hand.
    /// </summary>
    readonly SceneObject counterPlace = new("Counter") { Box = { Anchors = Anchors.Fill } };
    UIState<GameScreenStates> gameScreenState = null!;
    NavigationButtons navigationButtons = null!;
    HandViewUI handView = null!;
    SimpleListView<GoalView, GoalViewModel> goalsListView = null!;
    CoinsBalanceBar balanceBar = null!;
    FlyingCoinsAnimator coinsAnimator = null!;
    GameCheatOverlays cheatOverlays = null!;
    LocalisedLabel[] levelTexts = [];

    [Service] readonly Container container = null!;
    [Service] readonly LiveOpsEventPrefabProvider prefabProvider = null!;
    [Service] readonly GoldenTileFacade goldenTiles = null!;
    [Service] readonly MainGame mainGame = null!;
    [Service] readonly TileGamePresenter tileGamePresenter = null!;
    [Service] readonly ITransitionsView transitionsView = null!;
    [Service] readonly Blocks blocks = null!;
    [Service] readonly IGameModel gameModel = null!;
    [Service] readonly GoalLevelCompleteAnimationHelper goalLevelCompleteAnimationHelper = null!;
    [Service] readonly PreGameFlowManager preGameFlowManager = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly GameEvents gameEvents = null!;
    [Service] readonly ITelemetryWrapper telemetryWrapper = null!;
    [Service] readonly CurrentGameScreen currentGameScreen = null!;

    /// <summary>Completes when the tiles can be dealt.</summary>
    public TaskCompletionSource<bool> ReadyToStartGame { get; } = new();

    public PowerUpViewsContainer PowerUpViewsContainer { get; private set; } = null!;

    public Task AnimateCoinsToPowerups(PowerUpTypes powerUpType) => coinsAnimator.DoAnimation(
        FlyingCoinAnimParams.Payment, balanceBar.FlyingCoinsTarget, PowerUpViewsContainer.GetPowerUpCoinTransform(powerUpType), playSound: false);

    public override Task StartOpenAnimation() => mainGame.StartAnimationOpen();

    /// <summary>The next game's screen opens behind the transition, which waits for it: a slow frame must not take it past its middle.</summary>
    public override async Task StartCloseAnimation()
    {
        transitionsView.Show();
        // Set before closing begins, so that the transition is held while the work below is still
        // going on.
        transitionsView.StopOnIdle(true);
        try
        {
            // Started but not awaited yet, so that it runs while the transition moves to its
            // middle. What is left of it is awaited afterwards.
            var closing = mainGame.StartAnimationClose();
            await transitionsView.WaitForMidPoint();
            await closing;
        }
        finally
        {
            // Lets the transition go on even if closing has thrown; it would otherwise stay held
            // over the screen.
            transitionsView.StopOnIdle(false);
        }
    }

    /// <summary>
    /// Takes back what OnScreenLoaded has set up: the hand, the banner, the entry in
    /// CurrentGameScreen, the click handler and the models of the goals. A new registration there
    /// needs its counterpart here.
    /// </summary>
    public override void OnClose()
    {
        base.OnClose();
        mainGame.SetHandView(null);
        adManager.HideBanner();
        // The next game's screen may have entered itself already, and its entry must not be wiped
        // out by the old one.
        if (currentGameScreen.Screen == this) currentGameScreen.Screen = null;
        navigationButtons.UnsubscribeClick(NavigationButtonType.Settings, OnClickSettings);
        foreach (var goal in goalsListView.Cells) goal.Model.Dispose();
    }

    public override void OnSuspend()
    {
        base.OnSuspend();
        ShowCoins();
    }

    public override void OnResume()
    {
        base.OnResume();
        adManager.ShowBanner(TileGameAnalytics.GameScreenName);
        ShowCoins();
        cheatOverlays.UpdateOverlays();
    }

    /// <summary>The back key acts like the settings button.</summary>
    public override void OnAndroidBackPressed()
    {
        var buttons = blocks.NavigationButtonBlocks;
        // Both the block on all buttons and that on the settings button have to be open. If there
        // is no block object for settings, the pattern fails and the key does nothing.
        if (!buttons.AllNavigationButtonsBlock.IsBlocked && buttons.GetNavigationButtonBlock(NavigationButtonType.Settings) is { IsBlocked: false })
            OnClickSettings();
    }

    protected override void OnStarted()
    {
        handView.ForcePositionSlots();
        tileGamePresenter.ResetHandTilesPositions();
        telemetryWrapper.ReportLoadTime();
    }

    /// <summary>
    /// Fills the parts the template has made. The title and state come from the level, the goals
    /// from the intent, and the start is prepared last, when everything is in place.
    /// </summary>
    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        navigationButtons.SubscribeClick(NavigationButtonType.Settings, OnClickSettings);
        mainGame.SetBackGroundSprite(Intent.BackgroundSprite);
        adManager.ShowBanner(TileGameAnalytics.GameScreenName);
        mainGame.SetHandView(handView);
        // From here on the power-ups can reach this screen; OnClose clears the entry again.
        currentGameScreen.Screen = this;
        foreach (var text in levelTexts) LevelTitle.Write(text, gameModel);
        gameScreenState.SetState(GetGameScreenState());
        SetGoals(Intent.Game.GameModeStates.Goals);
        cheatOverlays.UpdateOverlays();
        container.Instantiate(prefabProvider.GetPrefab(goldenTiles, "LiveOpsEventGameScreenCounter", GoldenTileGameScreenCounter.Template), counterPlace).Init();
        PowerUpViewsContainer.SetPowerUpEnabledState(gameModel.TypeHelper is { PowerUpHelper.Enabled: false });
        balanceBar.Show(true);
        balanceBar.ShowShopButton();
        // Not awaited, so the screen finishes loading while the preparation runs. Those who need
        // its end wait for ReadyToStartGame.
        PrepareStart().Forget();
    }

    static SceneObject GoalsPlace(string name, Component content) => new(name)
    {
        Box = { Anchors = Anchors.Top, Size = new(456, 172), Position = new(0, -58) },
        Components = [content],
    };

    /// <summary>
    /// The text is built with its key only; LevelTitle.Write fills in the level once the screen is
    /// loaded.
    /// </summary>
    static SceneObject LevelRibbon(Sprite sprite, Color line)
    {
        var label = Texts.Title(44);
        label.Outline = new(line);
        return new("Ribbon")
        {
            Box = { Anchors = Anchors.Top, Size = new(400, 102), Position = new(0, -8) },
            Components = [new Image { Sprite = sprite }],
            Children = [Texts.Place(label, "2.02/home/play_level_n", Anchors.Fill, new(-130, -34), new(0, 10))],
        };
    }

    async Task PrepareStart()
    {
        try
        {
            await preGameFlowManager.RunBeforeDeal();
        }
        catch (Exception e)
        {
            // Without its boosters the game can still be played.
            Log.Exception(e);
        }

        // Reached after a failure too, since whoever waits for this task would otherwise never
        // deal the tiles.
        ReadyToStartGame.TrySetResult(true);
    }

    /// <summary>After a win the screens above have them.</summary>
    void ShowCoins() => balanceBar.Show(gameModel.Game is { State: not GameStates.Victory });

    /// <summary>
    /// A type of level not listed here is logged and shown in the classic look, so the screen still
    /// opens.
    /// </summary>
    GameScreenStates GetGameScreenState()
    {
        switch (Intent.Game.LevelType)
        {
            case LevelType.Classic:
                return GameScreenStates.Classic;
            case LevelType.Match4:
                return GameScreenStates.Match4;
            case LevelType.Goals:
                return GameScreenStates.Goals;
            default:
                Log.Info($"Incorrect LevelType value: {Intent.Game.LevelType}");
                return GameScreenStates.Classic;
        }
    }

    void SetGoals(Goals? goals)
    {
        // Null or no goals leave the row empty and create no models. TypeHelper is read only after
        // this check, so a level without goals does not need one here.
        if (goals is not { Count: > 0 }) return;
        var icons = gameModel.TypeHelper!.TileIconProvider;
        GoalViewModel[] models =
            [.. goals.EnumerateGoals().Select(goal => new GoalViewModel(goal, icons.GetIcon(goal.TileIcon), gameModel, tileGamePresenter, gameEvents))];
        // The helper for the winning animation and the list get the same models, so both speak of
        // the same goals. OnClose disposes of them through the cells of the list.
        goalLevelCompleteAnimationHelper.SetupGoalViewModels(models);
        goalsListView.SetItems(models);
        cheatOverlays.SetGoalsListView(goalsListView);
    }

    void OnClickSettings()
    {
        // Null marks a game type without settings of its own; it is logged as an error and no
        // screen opens. A new game type needs its case here before the button and the back key
        // work in it.
        SettingsScreenStates? state = Intent.GameType switch
        {
            GameType.SagaMap => SettingsScreenStates.Game,
            GameType.DailyChallenge => SettingsScreenStates.DailyChallengeGame,
            _ => null,
        };
        if (state == null) Log.Error($"Unsupported game type: {Intent.GameType}!");
        else Navigation.Push<SettingsScreen, SettingsIntent>(new() { State = state.Value });
    }
}
