/*
 * Takes a level from PlayGame through the ad, the screen and the start of play to the finish flow
 * or the way home. PlayGame fills the shared GameModel and sends StartGame off without waiting for
 * it; ReplayGame logs the old game's end, shows popups and comes back to PlayGame. Each start
 * carries a number, and after a wait it goes on only while that is still the newest one. DropGame
 * is the one way in which a running game ends here, for a new start as well as for an exit.
 * Initialize has to run before finished games and pauses are noticed.
 */
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Runs the games of a scene, from the wish to play a level until the end of the game is shown.</summary>
public sealed class GameProcess(
    Game.Factory gameFactory,
    INavigation navigation,
    IStopwatchesContainer stopwatchesContainer,
    GamePause gamePause,
    Blocks blocks,
    GameTypeHelper[] typeHelpers,
    IRecords records,
    GameModel gameModel,
    GameEvents gameEvents,
    AppEvents appEvents,
    IPopupManagerHelper popupManagerHelper,
    GoalLevelCompleteAnimationHelper goalLevelCompleteAnimationHelper,
    IAppLifecycleHelper appLifecycleHelper,
    ITileGameAdManager adManager) : IGameProcess, IInitializable, IDisposable
{
    public const string GameIsFinished = "game_is_finished";

    /// <summary>Seconds. One that has to wake up first does not keep the player from the result.</summary>
    const double LongestWaitForDisk = 1;

    /// <summary>
    /// The initializers see the constructor's array under this name, while the methods see this
    /// dictionary. Two helpers with the same game type would make ToDictionary throw.
    /// </summary>
    readonly Dictionary<string, GameTypeHelper> typeHelpers = typeHelpers.ToDictionary(helper => helper.GameType);
    readonly SavedGame savedGame = new(gameModel, typeHelpers);

    /// <summary>Tells a start that is still waiting whether another one has taken its place.</summary>
    int startNumber;

    /// <summary>The screen of the last game leaves. A start that overtakes another one waits for it, too.</summary>
    Task screenLeaving = Task.CompletedTask;

    /// <summary>The way to the home screen takes a moment, in which the buttons of open popups still work.</summary>
    bool isLeaving;

    /// <summary>
    /// Comes once the game's screen has been pushed, but before that screen is ready for play.
    /// </summary>
    public event Action<IGame>? GameGenerated;
    public event Action<IGame>? GameStarted;
    /// <summary>
    /// Also comes for a game that was dropped before GameStarted, or even before GameGenerated, so
    /// listeners must not count on a matching start.
    /// </summary>
    public event Action<IGame>? GameStopped;

    public void Initialize()
    {
        gamePause.IsPausedChanged += OnGameIsPausedChanged;
        gameEvents.GameFinished += SetFinishedBlocks;
        gameEvents.GameFinishedCompletely += FinishGame;
        appLifecycleHelper.OnApplicationFocusEvent += savedGame.OnFocusChanged;
        savedGame.LogAbandonedGame();
    }

    /// <summary>
    /// The higher number makes a start that is still waiting give up at its next check.
    /// </summary>
    public void Dispose()
    {
        startNumber++;
        appLifecycleHelper.OnApplicationFocusEvent -= savedGame.OnFocusChanged;
        gamePause.IsPausedChanged -= OnGameIsPausedChanged;
    }

    /// <summary>
    /// Returns before the game exists. The model already describes the new level when
    /// GameModelInitialized is raised, while a game still running is dropped only later, in
    /// StartGame.
    /// </summary>
    public void PlayGame(GameModelData gameModelData, string gameType)
    {
        if (isLeaving) return;
        if (!typeHelpers.TryGetValue(gameType, out var typeHelper))
        {
            Log.Error($"There is no GameTypeHelper for game mode {gameType}");
            return;
        }
        gameModel.TypeHelper = typeHelper;
        gameModel.Data = gameModelData;
        gameModel.IsTutorialActive = gameModel.IsTutorial;
        gameEvents.InvokeGameModelInitialized();
        StartGame(++startNumber).Forget();
    }

    /// <summary>
    /// The number is taken before the popups, so a second tap, another PlayGame or an exit during
    /// them makes this replay fall away.
    /// </summary>
    public void ReplayGame(string gameSourceScreenName, string toGameAdPlacement) =>
        Replay(gameSourceScreenName, toGameAdPlacement, ++startNumber).Forget();

    /// <summary>Ends when the home screen is there.</summary>
    public async Task ExitGame(string sourceScreenName)
    {
        if (isLeaving || gameModel.TypeHelper is not { } typeHelper) return;
        // This must come before ResetGame, which takes the game out of the model.
        if (savedGame.IsTold) typeHelper.GameEventLogger.LogGameEnd(SavedGame.EndOf(gameModel.Game!.State), gameModel.GetGameStateData());

        // Kept to see after the transition whether PlayGame has put other data into the model; if
        // so, a reset would wipe the new level.
        var data = gameModel.Data;
        ResetGame();
        isLeaving = true;
        try
        {
            // The finally block matters: if the transition failed with isLeaving still set,
            // PlayGame would refuse each later game.
            await typeHelper.HomeScreenTransition.ShowHomeScreen(sourceScreenName, gameModel.LevelNumber);
        }
        finally
        {
            isLeaving = false;
        }

        // The player may be in the next level already.
        if (ReferenceEquals(gameModel.Data, data)) gameModel.Reset();
    }

    /// <summary>Drops the running game, and one that is about to start.</summary>
    public void ResetGame()
    {
        startNumber++;
        DropGame();
    }

    public void LogGameStart()
    {
        var state = gameModel.GetGameStateData();
        records.LastPlayedGameType = state.GameType;
        gameModel.TypeHelper!.GameEventLogger.LogGameStart(gameModel.GameSourceScreenName ?? "", state);
        UpdateLastGamePlayedData();
        records.LastLevelPlayedHash = state.LevelHash;
        savedGame.OnGameTold();
    }

    public void UpdateLastGamePlayedData() => records.LastLevelPlayedNumber = gameModel.GetGameStateData().LevelNumber;

    public void IncrementRewardedReviveReceived()
    {
        if (gameModel.Game is { } game) game.RewardedRevivesReceived++;
    }

    /// <summary>
    /// If start 3 waits for its ad and PlayGame hands out number 4, start 3 finds 3 != 4 and
    /// returns without touching the game of start 4. A new await in here needs the same check
    /// behind it. Tutorials skip the debug screen and the ad.
    /// </summary>
    async Task StartGame(int start)
    {
        if (!gameModel.IsTutorial)
        {
            if (TileGameConfig.EnableDebugPlay)
            {
                await navigation.Push<DebugPlayScreen>().CloseTask;
                if (start != startNumber) return;
            }

            await adManager.ShowInterstitialAsync(gameModel.ToGameAdPlacement).OrGoOn();
            if (start != startNumber) return;
        }

        DropGame();
        navigation.PopToRoot();
        blocks.TileInputBlocks.AllTilesBlock.Clear();
        var game = gameFactory.Create(gameModel.Level!, new() { LevelNumber = gameModel.LevelNumber });
        // Takes over a pause that began before this game existed; later changes arrive through
        // OnGameIsPausedChanged.
        game.IsPaused = gamePause.IsPaused;
        gameModel.Game = game;
        // Only one pop runs at a time. A start that comes while the last screen is still leaving
        // awaits the same task instead of popping once more.
        if (screenLeaving.IsCompleted) screenLeaving = navigation.Pop();
        await screenLeaving;
        if (start != startNumber) return;
        var screen = navigation.Push<GameScreen, GameScreenIntent>(new()
        {
            BackgroundSprite = gameModel.TypeHelper!.GameBackgroundSpriteProvider.GetGameBackgroundSprite(gameModel.LevelNumber),
            IsTutorial = gameModel.IsTutorial,
            GameType = gameModel.TypeHelper.GameType,
            Game = game,
        });
        appEvents.TryInvokeFirstScreenRendered();
        GameGenerated?.Invoke(game);
        appEvents.InvokeGameGenerated();
        TileGameAnalytics.SetCurrentGame(gameModel.GetGameStateData());

        // Until the screen reports that it is ready, the game exists and is known to listeners but
        // has not started.
        await screen.ReadyToStartGame.Task;
        if (start != startNumber) return;
        // The win shows it.
        gameModel.TypeHelper.GameBackgroundSpriteProvider.GetGameThumbnailSprite(gameModel.LevelNumber)?.PaintAhead();
        GameStarted?.Invoke(game);
        appEvents.InvokeGameStartLiveOpsDataUpdate();
        // Tutorials and games without a source screen are not logged as started, so they leave the
        // records of the last played level as they were.
        if (gameModel.GameSourceScreenName != null && !gameModel.IsTutorial) LogGameStart();
        stopwatchesContainer.RestartStopwatch(StopwatchIds.Game);
    }

    async Task Replay(string gameSourceScreenName, string toGameAdPlacement, int start)
    {
        if (gameModel.TypeHelper is not { } typeHelper) return;
        // The end is logged before the popups, while the model still holds the old game.
        if (savedGame.IsTold) typeHelper.GameEventLogger.LogGameEndWithReplay(gameModel.Game, gameModel.LevelNumber, gameModel.GetGameStateData());
        // A tutorial's level comes again as a normal game.
        var data = gameModel.Data with { GameSourceScreenName = gameSourceScreenName, ToGameAdPlacement = toGameAdPlacement, TutorialSource = null };
        await popupManagerHelper.ShowPopups(TileGameAnalytics.GameScreenName, incrementGameStartCount: true).OrGoOn();
        // PlayGame hands out a number of its own and still refuses while the player is on the way
        // home.
        if (start == startNumber) PlayGame(data, typeHelper.GameType);
    }

    /// <summary>
    /// Does nothing without a game, so it may be called at any time. Listeners of GameStopped still
    /// find the game in the model, whereas savedGame is updated only after it has been taken out.
    /// </summary>
    void DropGame()
    {
        if (gameModel.Game is not { } game) return;
        blocks.PowerUpBlocks.Clear();
        blocks.CoinBalanceBarBlock.Clear();
        SetFinishedBlocks(false);
        GameStopped?.Invoke(game);
        appEvents.InvokeGameStopped();
        gameModel.Game = null;
        savedGame.Update();
    }

    /// <summary>
    /// All four blocks use the same reason, so passing false lifts just what the end of a game has
    /// set and leaves blocks with other reasons alone.
    /// </summary>
    void SetFinishedBlocks(bool isFinished)
    {
        blocks.NavigationButtonBlocks.GetNavigationButtonBlock(NavigationButtonType.Settings)!.SetBlocked(GameIsFinished, isFinished);
        blocks.TileInputBlocks.AllTilesBlock.SetBlocked(GameIsFinished, isFinished);
        blocks.CoinBalanceBarBlock.SetBlocked(GameIsFinished, isFinished);
        blocks.PowerUpBlocks.SetPowerUpsBlocked(isFinished, GameIsFinished);
    }

    void FinishGame(GameCompletionResult result)
    {
        savedGame.Update();
        var flow = gameModel.TypeFlowHelper!;
        appEvents.InvokeGameEndLiveOpsDataUpdate(result == GameCompletionResult.Victory);
        // Started but not awaited: the finish flow gets the running task and can prepare the
        // result meanwhile.
        var celebration = Celebrate(gameModel.Game!, result, flow.AdPlacements.GameEnd);
        gameModel.TypeHelper!.GameFinishFlow.FinishGame(new(result, gameModel.GetGameStateData(), flow.GameTypeFlow), celebration);
    }

    async Task Celebrate(IGame game, GameCompletionResult result, string adPlacement)
    {
        // Whoever has seen what a win brings must not lose it, even if the program is killed then.
        var saved = result == GameCompletionResult.Victory ? App.Current.Preferences.WhenSaved(LongestWaitForDisk) : Task.CompletedTask;
        // The wait for the disk has begun above and is awaited last, so it runs alongside the
        // animation and the ad instead of adding its time to theirs.
        if (result == GameCompletionResult.Victory && game is { LevelType: LevelType.Goals, GameModeStates.Goals.AreAllGoalsAchieved: true })
        {
            await goalLevelCompleteAnimationHelper.DoLevelCompleteAnimation().OrGoOn();
            // The player may have left or restarted during the animation; the ad would then fall
            // into another game.
            if (gameModel.Game != game) return;
        }

        await adManager.ShowInterstitialAsync(adPlacement).OrGoOn();
        await saved;
    }

    /// <summary>
    /// Without a game nothing is lost, since StartGame reads the pause state when it creates one.
    /// </summary>
    void OnGameIsPausedChanged(bool isPaused)
    {
        if (gameModel.Game is { } game) game.IsPaused = isPaused;
    }
}
