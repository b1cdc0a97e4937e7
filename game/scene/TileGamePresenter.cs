/*
 * Keeps one view for each tile that the provider can spawn, tied together in tileViews until the
 * view is despawned. Model events such as tile states, matched sets, shuffles and boosters start
 * movements, and the completion events of the views report back to activeGame. OnGameStarted
 * spawns the views and blocks input, and FinishStart lifts the block after the deal. LeaveGame
 * cuts the ties to a game but leaves its views on screen; ClearTileViews hands them back. While
 * activeGame is null, late view events reach no model.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>
/// Shows the game: turns what the model does into movements of tile views, and tells the model when these have
/// ended, since losses, matches and victories wait for what the player sees.
/// </summary>
public sealed class TileGamePresenter(
    IGameProcess gameProcess,
    IGameModel gameModel,
    TileViewProvider tileViewProvider,
    ITileWorldPositionsProvider positions,
    MainGame mainGame,
    Blocks blocks,
    GameEvents gameEvents,
    ITileGameHapticFeedback hapticFeedback,
    PreGameFlowManager preGameFlowManager,
    ITileGameAdManager adManager,
    DestructionBoosterController destructionBoosterController) : IInitializable
{
    /// <summary>
    /// Passed both to set the block and to lift it, so the two calls speak of the same reason.
    /// </summary>
    const string TilesAnimationInProgress = "tiles_animation_in_progress";
    const double SecondsBeforeTutorial = 1.5;
    const int TransformBoosterWaveCount = 2;
    const double TransformBoosterWaveSeconds = 1.4;

    readonly HandTileViews handViews = new(mainGame, positions, gameModel);

    /// <summary>The views of all tiles that are still shown, on the board and in the hand.</summary>
    readonly Dictionary<Tile, BaseTileView> tileViews = [];

    readonly List<BaseTileView> tileViewsToDestroy = [];
    /// <summary>
    /// Each known type starts at zero because counting up or down reads the entry first; a type
    /// outside TileType.AllTypes would throw.
    /// </summary>
    readonly Dictionary<char, int> tileViewCountsPerTileType = TileType.AllTypes.ToDictionary(type => type, _ => 0);
    /// <summary>
    /// Null between games. Asynchronous steps compare it with the game they began with to learn
    /// whether that one is still being played.
    /// </summary>
    IGame? activeGame;

    /// <summary>The tiles lie on the board and can be touched.</summary>
    public event AsyncCallbackType? PostDealAdFinished;

    /// <summary>Raised for each matched set.</summary>
    public event Action? MatchAnimationStarted;

    /// <summary>Raised for each matched tile once its view has gone.</summary>
    public event Action<Tile>? MatchAnimationCompleted;

    public void Initialize()
    {
        gameProcess.GameStarted += OnGameStarted;
        gameProcess.GameStopped += _ => LeaveGame();
        // LeaveGame keeps the views visible, so those of a stopped game are handed back here, or
        // when the next game starts.
        mainGame.Closed += ClearTileViews;
        gameEvents.BoardRegenerated += OnBoardRegenerated;
        gameEvents.BoardTeleporting += _ => MoveViewsOnBoard(TileViewMovementType.Teleport, tile => tile.TileType == TileType.Teleporting);
        gameEvents.BoardShuffling += Shuffle;
        gameEvents.BoosterApplied += OnBoosterApplied;
        // Games outside the tutorial reach FinishStart from here, when the deal animation ends.
        // Tutorial games skip that animation and call it from OnGameStarted.
        mainGame.TileLayerController.AnimationCompleted += () => FinishStart(activeGame!, secondsBefore: 0).Forget();
    }

    public Vector3 GetTilePositionFromBoardView(Tile tile) => positions.GetWorldPosition(tile.Position);

    /// <summary>Where the tile lies in the hand, or its place on the board when it is not there.</summary>
    public Vector3 GetTilePositionFromHandView(Tile tile) => handViews.GetPosition(tile) ?? GetTilePositionFromBoardView(tile);

    /// <summary>Puts the tiles in the hand onto its slots after these have moved.</summary>
    public void ResetHandTilesPositions() => handViews.PlaceOnSlots();

    void OnGameStarted(IGame game)
    {
        // LeaveGame does nothing if the last game has already been stopped, yet its views may
        // still be shown, so ClearTileViews has to follow in either case.
        LeaveGame();
        ClearTileViews();
        // Has to come before spawning, since each layer is keyed by the world positions computed
        // here.
        positions.RecalculatePositionsForBoard(game.Board);
        activeGame = game;
        game.Hand.TilesMatched += OnTilesMatched;
        SpawnTileViews(game);
        // Stays blocked until FinishStart gets to its end, or until LeaveGame lifts it for a game
        // that is left earlier.
        SetInteractionsBlocked(game, true);
        mainGame.HandView?.SetSlotCount(game.Hand.MaxTilesCount);
        if (gameModel.IsTutorialActive) FinishStart(game, SecondsBeforeTutorial).Forget();
        else mainGame.TileLayerController.PlayAnimation();
    }

    void SpawnTileViews(IGame game)
    {
        foreach (var layer in game.Board.Tiles)
        {
            var layerViews = new Dictionary<Vector3, BaseTileView>();
            foreach (var tile in layer)
            {
                if (SpawnTileView(tile) is { } view) layerViews[GetTilePositionFromBoardView(tile)] = view;
            }
            mainGame.TileLayerController.AddLayer(layerViews);
        }
        // Sent once after all layers, so the game gets complete counts and not one update per
        // tile.
        game.HandleTileViewCountChanged(tileViewCountsPerTileType);
    }

    /// <summary>
    /// Returns null when the provider has no view for the tile. Such a tile gets no subscription,
    /// no count and no entry in tileViews, so the other methods must not expect a view for every
    /// tile of the model.
    /// </summary>
    BaseTileView? SpawnTileView(Tile tile)
    {
        if (tileViewProvider.Spawn(tile) is not { } view) return null;
        tile.StateChanged += OnTileStateChanged;
        tile.CollectedByDestruction += gameEvents.InvokeTileCollectedByDestruction;
        tileViews[tile] = view;
        tileViewCountsPerTileType[tile.TileType]++;

        view.BoardRotation = positions.TileRotation;
        // The view drops these when it goes back to its pool. A game that was left hears no more of its views.
        view.Events.PointerDown += tile => activeGame?.HandleTilePointerDown(tile);
        view.Events.PointerUp += tile => activeGame?.HandleTilePointerUp(tile);
        view.Events.Click += OnTileClicked;
        view.Events.MoveToHandAnimationCompleted += OnMovedToHand;
        view.Events.MoveToBoardAnimationCompleted += OnMovedToBoard;
        view.Events.MoveToGoldenTilesCounterAnimationCompleted += () => activeGame?.CompleteAnimationMoveToGoldenTilesCounter();
        view.Events.MatchAnimationCompleted += OnMatchAnimationCompleted;
        view.Events.MidShuffleAnimation += tile => activeGame?.OnMiddleOfShuffleAnimation(tile);
        view.Events.ShuffleAnimationCompleted += tile => activeGame?.CompleteAnimationShuffle(tile);
        view.Events.TeleportingAnimationCompleted += _ => activeGame?.CompleteAnimationTeleporting();
        view.Events.RearrangeAnimationCompleted += handViews.OnRearranged;
        view.SetParent(mainGame.TilesParent);
        // LeaveGame turns colliders off, and a view that is used again may come from there.
        view.EnableCollider(true);
        return view;
    }

    /// <summary>Ends the deal: boosters, ad, and the board is the player's. It ends early when its game does.</summary>
    async Task FinishStart(IGame game, double secondsBefore)
    {
        // Puts the views at their final places whether or not a deal animation has moved them.
        PlaceViewsOnBoard();
        await Wait.Seconds(secondsBefore);
        // The game may be left or replaced during any of the awaits, so this is asked after each
        // one. Stopping here leaves no block behind, because LeaveGame has already lifted it.
        if (activeGame != game) return;
        await preGameFlowManager.RunAfterDeal().OrGoOn();
        if (activeGame != game) return;
        await adManager.ShowInterstitialAsync(gameModel.TypeFlowHelper!.AdPlacements.GamePostDeal).OrGoOn();
        if (activeGame != game) return;
        SetInteractionsBlocked(game, false);
        PostDealAdFinished?.Invoke().Forget();
    }

    /// <summary>
    /// Blocks tiles, power-ups and navigation buttons together. The game is a parameter, so a
    /// caller can name the one it means and need not rely on activeGame.
    /// </summary>
    void SetInteractionsBlocked(IGame game, bool isBlocked)
    {
        game.SetBlockForTilesAndPowerUps(isBlocked, TilesAnimationInProgress);
        blocks.NavigationButtonBlocks.AllNavigationButtonsBlock.SetBlocked(TilesAnimationInProgress, isBlocked);
    }

    void OnTileClicked(Tile tile)
    {
        activeGame?.MoveToHand(tile, ignoreTilesAbove: false, clickedByPlayer: true, moveImmediate: false);
        hapticFeedback.Trigger(HapticFeedbackPlacements.TileTap);
    }

    void OnTileStateChanged(Tile tile)
    {
        // A tile is listened to only while tileViews holds it, so the lookup finds its view.
        var view = tileViews[tile];
        switch (tile.State)
        {
            case TileStates.OnBoard:
                handViews.Return(view, GetTilePositionFromBoardView(tile));
                break;
            case TileStates.InHand:
                handViews.Add(view);
                break;
            case TileStates.Matched:
                // The hand has told of the whole set.
                break;
            case TileStates.SelectedToDestroy:
                SelectToDestroy(tile, view);
                break;
            case TileStates.Destroyed:
                RemoveTileView(tile);
                activeGame?.HandleTileViewCountChanged(tileViewCountsPerTileType);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(tile), tile.State, null);
        }
    }

    /// <summary>
    /// A matched set is registered by OnTilesMatched as soon as the hand reports it, but its match
    /// animation starts only here, once a tile has landed. The model is told of the landing before
    /// the sets are taken.
    /// </summary>
    void OnMovedToHand(Tile tile)
    {
        activeGame?.HandleTileViewMovedToHand(tile);
        foreach (var set in handViews.TakeCompleteSets(tile.TileIcon))
        {
            for (var i = 0; i < set.Length; i++) set[i].PlayMatchAnimation(i);
            // The burst plays halfway between the first and last view of the set: with these at x
            // = 1 and x = 3 it appears at x = 2.
            mainGame.HandView?.MatchBurst.Play((set[0].Object.WorldPosition + set[^1].Object.WorldPosition) / 2);
            MatchAnimationStarted?.Invoke();
            hapticFeedback.Trigger(HapticFeedbackPlacements.TileMatch);
        }
        // The view may be gone by now, so a missing entry is accepted.
        if (tileViews.TryGetValue(tile, out var view)) handViews.OnArrived(view);
    }

    void OnMovedToBoard(Tile tile)
    {
        // It may have been tapped again on its way.
        if (tile.IsOnBoard)
        {
            var view = tileViews[tile];
            view.SetParent(mainGame.TilesParent);
            handViews.OnArrived(view);
        }
        // The model hears that the movement ended even if the tile has left the board again
        // meanwhile.
        activeGame?.CompleteAnimationMoveToBoard(tile);
    }

    /// <summary>
    /// Tiles without a view are dropped, so the set of views can be shorter than the set of tiles.
    /// </summary>
    void OnTilesMatched(Tile[] tiles) => handViews.AddMatchedSet([.. tiles.Where(tileViews.ContainsKey).Select(tile => tileViews[tile])]);

    void OnMatchAnimationCompleted(Tile tile)
    {
        // Done even when the game was left, so that the view still returns to the provider. The
        // steps after it need a game: the hand closes its gap, then the model gets the lowered
        // counts before it hears that the match is complete.
        RemoveTileView(tile);
        if (activeGame == null) return;
        handViews.Rearrange();
        activeGame.HandleTileViewCountChanged(tileViewCountsPerTileType);
        activeGame.CompleteAnimationMatch(tile);
        MatchAnimationCompleted?.Invoke(tile);
    }

    void OnBoardRegenerated(IGame game)
    {
        mainGame.TileLayerController.ClearLayers();
        // Only views on the board are replaced; those in the hand stay. The keys are copied first
        // because RemoveTileView changes the dictionary.
        foreach (var tile in tileViews.Keys.Where(tile => tile.IsOnBoard).ToList()) RemoveTileView(tile);
        SpawnTileViews(game);
        // The new views are put on their places first, so the shuffle moves tiles that already lie
        // on the board.
        PlaceViewsOnBoard();
        Shuffle();
    }

    void Shuffle() => MoveViewsOnBoard(TileViewMovementType.Shuffle);

    void PlaceViewsOnBoard()
    {
        // Of all movements only this one can be immediate.
        foreach (var (tile, view) in tileViews)
        {
            if (tile.IsOnBoard) view.Move(TileViewMovementType.WithinHand, GetTilePositionFromBoardView(tile), moveImmediate: true);
        }
    }

    void MoveViewsOnBoard(TileViewMovementType movementType, Predicate<Tile>? filter = null)
    {
        foreach (var (tile, view) in tileViews)
        {
            // Without a filter the call yields null, and null != false is true, so all tiles on
            // the board move.
            if (tile.IsOnBoard && filter?.Invoke(tile) != false) view.Move(movementType, GetTilePositionFromBoardView(tile), moveImmediate: false);
        }
    }

    async Task OnBoosterApplied(string boosterName)
    {
        switch (boosterName)
        {
            case BoosterConstants.BoosterTransform:
                await PlayTransformBooster();
                break;
            case BoosterConstants.BoosterDestruction:
                // Copied and cleared before the await, so tiles selected while the booster plays
                // are kept for its next use.
                var targets = tileViewsToDestroy.ToArray();
                tileViewsToDestroy.Clear();
                await destructionBoosterController.Act(targets);
                break;
            default:
                // An unknown booster is logged and not thrown, so the caller goes on.
                Log.Exception(new ArgumentOutOfRangeException(nameof(boosterName), $"booster '{boosterName}' is not supported"));
                break;
        }
    }

    async Task PlayTransformBooster()
    {
        var views = tileViews.Where(tile => tile.Key.TileIcon == TileTransformBoosterIconData.Id).Select(tile => tile.Value).ToArray();
        // The loop pauses once, after the first wave. Seven views give 7 / 2 = 3, so three start,
        // the pause follows, and the other four start. A single view gives 0, which Math.Max
        // raises to 1, so the pause comes after it. With no views there is no pause.
        var waveLength = views.Length / TransformBoosterWaveCount;
        for (var i = 0; i < views.Length; i++)
        {
            views[i].PlayTransformBoosterAnimation().Forget();
            if (i + 1 == Math.Max(waveLength, 1)) await Wait.Seconds(TransformBoosterWaveSeconds);
        }
    }

    /// <summary>
    /// The tile leaves the model's board at once, but its view stays until the state becomes
    /// Destroyed. Until then it waits in tileViewsToDestroy for OnBoosterApplied to hand it to the
    /// booster.
    /// </summary>
    void SelectToDestroy(Tile tile, BaseTileView view)
    {
        gameEvents.InvokeTileSelectedToDestroy(tile);
        activeGame?.Board.RemoveTile(tile);
        tileViewsToDestroy.Add(view);
        view.SetupDestructionFXController();
    }

    void RemoveTileView(Tile tile)
    {
        // A second call for the same tile ends here, so the count drops only once and the view is
        // despawned only once.
        if (!tileViews.Remove(tile, out var view)) return;
        StopListening(tile);
        tileViewCountsPerTileType[tile.TileType]--;
        handViews.Remove(view);
        // The hand bar goes with its screen; the view is used again.
        view.SetParent(mainGame.TilesParent);
        tileViewProvider.Despawn(view);
    }

    /// <summary>
    /// Undoes the two subscriptions made in SpawnTileView. It may run twice for one tile, from
    /// LeaveGame and later from RemoveTileView; removing an absent handler does nothing.
    /// </summary>
    void StopListening(Tile tile)
    {
        tile.StateChanged -= OnTileStateChanged;
        tile.CollectedByDestruction -= gameEvents.InvokeTileCollectedByDestruction;
    }

    /// <summary>The tiles stay to be seen until the screen is covered, but they are only pictures now.</summary>
    void LeaveGame()
    {
        // GameStopped and the next GameStarted both lead here, and the second call finds nothing
        // to do.
        if (activeGame == null) return;
        mainGame.TileLayerController.ClearLayers();
        mainGame.HandView?.StopAnimation();
        handViews.Clear();
        tileViewsToDestroy.Clear();
        foreach (var (tile, view) in tileViews)
        {
            StopListening(tile);
            view.EnableCollider(false);
        }

        // The handler and the block belong to this game, so both are taken off before the field is
        // cleared.
        activeGame.Hand.TilesMatched -= OnTilesMatched;
        SetInteractionsBlocked(activeGame, false);
        activeGame = null;
    }

    void ClearTileViews()
    {
        foreach (var tile in tileViews.Keys.ToList()) RemoveTileView(tile);
    }
}
