/*
 * Leads through the first game in stages set off by game events. When a game is generated, its
 * board is prepared; when it starts, ShowTutorial runs on its own and its task is kept.
 * DisplayFlow then signals that the deal's overlays have come this far and holds up the later ones
 * until that task ends. The signal and the cancel source are renewed for each prepared board, and
 * stopping the game cancels the waits.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>
/// The first game of a new player: three tiles lie in the hand already, and three taps, each pointed out, lead to
/// the first match. Then the level is the player's own.
/// </summary>
public sealed class Tutorial2(
    INavigation navigation,
    Lazy<GameProcess> gameProcess,
    GameModel gameModel,
    TutorialHelper tutorialHelper,
    TutorialBoardConfigurator boardConfigurator,
    Blocks blocks,
    GameEvents gameEvents,
    ISceneLoader sceneLoader,
    IAddressablesManager addressablesManager,
    AppEvents appEvents,
    MainGame mainGame,
    Container container,
    int order) : IOverlayFlow, IInitializable, IDisposable
{
    const string BlockReason = "tutorial2";
    const string ScreenName = "Tutorial";
    const double TransitionLookSeconds = 0.25;
    const double SecondsBetweenTaps = 0.5;

    TutorialBoardInfo? boardInfo;
    Task? tutorial;
    /// <summary>
    /// Completed by DisplayFlow and awaited by ShowTutorial before anything is pointed out.
    /// </summary>
    TaskCompletionSource postDealAdTcs = new();
    CancellationTokenSource gameLeft = new();

    public int Order => order;

    public void Initialize()
    {
        gameProcess.Value.GameGenerated += OnGameGenerated;
        gameProcess.Value.GameStopped += _ => gameLeft.Cancel();
    }

    public void Dispose() => gameLeft.Cancel();

    /// <summary>What comes after the deal waits until the tutorial is over.</summary>
    public async Task DisplayFlow()
    {
        if (tutorial == null) return;
        // Must come before the await: the tutorial waits for this signal, and the two would
        // otherwise wait for each other.
        postDealAdTcs.TrySetResult();
        await tutorial;
        tutorial = null;
    }

    void OnGameGenerated(IGame game)
    {
        (boardInfo, tutorial) = (null, null);
        if (string.IsNullOrEmpty(gameModel.TutorialSource)) return;
        boardInfo = boardConfigurator.PrepareBoardForTutorial(game.Board, TileGameConfig.Tutorial2Config.Seed);
        if (boardInfo == null)
        {
            // It is a game like any other.
            gameModel.IsTutorialActive = false;
            StartAsNormalGame();
            return;
        }

        (postDealAdTcs, gameLeft) = (new(), new());
        // Only now, so that the tiles have their views when the tutorial begins.
        gameProcess.Value.GameStarted += OnGameStarted;
    }

    void OnGameStarted(IGame game)
    {
        // Unsubscribes itself, so each prepared board starts one tutorial.
        gameProcess.Value.GameStarted -= OnGameStarted;
        tutorial = ShowTutorial(game, boardInfo!, gameLeft.Token);
        // Not awaited here, so that the start of the game goes on; DisplayFlow awaits the same
        // task.
        tutorial.Forget();
    }

    async Task ShowTutorial(IGame game, TutorialBoardInfo info, CancellationToken left)
    {
        var source = gameModel.TutorialSource;
        using var settings = blocks.NavigationButtonBlocks.GetNavigationButtonBlock(NavigationButtonType.Settings)!.Hold(BlockReason);
        using var coins = blocks.CoinBalanceBarBlock.Hold(BlockReason);
        blocks.PowerUpBlocks.SetPowerUpsBlocked(true, BlockReason);
        MainTutorialScreen? screen = null;
        try
        {
            while (sceneLoader.IsDuringTransition) await Wait.Seconds(TransitionLookSeconds, left);
            var step = 0;
            LogStep();
            game.SetBlockForIndividualTiles(true, BlockReason);
            foreach (var tile in info.TilesToBePlacedInHand) game.MoveToHand(tile, ignoreTilesAbove: true, clickedByPlayer: true, moveImmediate: true);

            var pointerTemplate = addressablesManager.LoadAssetAsync<ITemplate<TutorialPointer>>(AddressablesKeys.TutorialPointer);
            // All three run side by side and the slowest decides: at least 0.5 seconds after an
            // app start, otherwise 1.7.
            await Task.WhenAll(Wait.Seconds(source == "App_Start" ? 0.5 : 1.7, left).AsTask(), postDealAdTcs.Task.WaitAsync(left), pointerTemplate);
            // Waits until no popup or other screen lies over the game.
            await Wait.Until(() => navigation.Stack is [GameScreen], left);
            screen = navigation.Push<MainTutorialScreen>();
            mainGame.Background.Dim(true);
            var pointer = container.Instantiate((await pointerTemplate)!, screen.Object);
            gameEvents.TilePointerDownChanged += HidePointerUnderFinger;
            try
            {
                // With icons A, B and C in the hand, the taps add one B and then two C, so the
                // third tap completes three C.
                foreach (var tile in info.TilesToBeHighlighted) await PointOut(tile);
            }
            finally
            {
                gameEvents.TilePointerDownChanged -= HidePointerUnderFinger;
            }

            void HidePointerUnderFinger(Tile tile, bool isDown) => pointer.SetActive(!isDown);

            void LogStep() => TileGameAnalytics.LogFirstTimeTutorialStep(ScreenName, step++, launchFromSettings: source == TileGameAnalytics.SettingsName);

            async Task PointOut(Tile tile)
            {
                pointer.MoveToTile(tile);
                pointer.SetActive(true);
                // Blocks the whole board again at each step, then frees one tile, so only the tile
                // pointed at can be tapped.
                game.SetBlockForIndividualTiles(true, BlockReason);
                tile.Unblock(BlockReason);
                game.SetTilesDarkenedBoard(true, tile);
                await appEvents.NextTileMovedToHand(left);
                pointer.SetActive(false);
                // Step 0 was logged at the start, so the three taps log 1, 2 and 3.
                LogStep();
                await Wait.Seconds(SecondsBetweenTaps, left);
            }
        }
        finally
        {
            // Also runs when the game is left halfway, so that no block, darkening or dimming
            // stays behind. The screen is null if it was not reached.
            game.SetBlockForIndividualTiles(false, BlockReason);
            game.SetTilesDarkenedBoard(false);
            mainGame.Background.Dim(false);
            blocks.PowerUpBlocks.SetPowerUpsBlocked(false, BlockReason);
            screen?.Leave();
        }

        // Reached only after all taps: a cancelled wait throws past these lines, and the tutorial
        // is then not marked as shown.
        gameModel.IsTutorialActive = false;
        tutorialHelper.WasTutorialShown = true;
        StartAsNormalGame();
    }

    void StartAsNormalGame()
    {
        // Called once the tutorial is over, or at once when the board could not be prepared.
        gameProcess.Value.LogGameStart();
        gameProcess.Value.UpdateLastGamePlayedData();
    }
}
