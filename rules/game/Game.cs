/*
 * Runs one game from the first tap to victory or loss. MoveToHand takes a tile from the board to
 * the hand, where a match raises Progress, and then sets IsFinished. That flag is provisional:
 * State follows later, when the views report through HandleTileViewMovedToHand or
 * HandleTileViewCountChanged that their animations have caught up. FinishGame sets the final state
 * and announces the result; after a loss, ReviveGame and then CompleteRevive reopen play.
 */
using Engine;

namespace Tiles;

public sealed class Game : IGame
{
    const string BlockReasonTileSelected = "a_tile_is_selected";
    const string BlockReasonGameModeSpecific = "game_mode_specific";

    readonly LevelTypeConfig levelTypeConfig;
    readonly IStopwatchesContainer stopwatchesContainer;
    readonly Blocks blocks;
    readonly GameEvents gameEvents;
    readonly AppEvents appEvents;
    readonly MovesCounter movesCounter;
    readonly Dictionary<string, int> powerUpsUsed = [];
    readonly Dictionary<string, int> transactionAnalyticsData = [];
    readonly Dictionary<string, object?> liveOpsAnalyticsData = [];
    int tilesCountMatched;

    public Game(
        IBoard board,
        IHand hand,
        LevelTypeConfig levelTypeConfig,
        IStopwatchesContainer stopwatchesContainer,
        Blocks blocks,
        GameEvents gameEvents,
        GameModeStates gameModeStates,
        AppEvents appEvents,
        MovesCounter movesCounter)
    {
        Board = board;
        Hand = hand;
        GameModeStates = gameModeStates;
        // Read once here, so the board must already hold its tiles. Progress is divided by this
        // number.
        TilesCountStart = board.TilesCount;
        this.levelTypeConfig = levelTypeConfig;
        this.stopwatchesContainer = stopwatchesContainer;
        this.blocks = blocks;
        this.gameEvents = gameEvents;
        this.appEvents = appEvents;
        this.movesCounter = movesCounter;

        board.Regenerated += () => gameEvents.InvokeBoardRegenerated(this);
        board.Teleporting += () => gameEvents.InvokeBoardTeleporting(this);
        hand.TilesMatched += OnTilesMatched;
        // The application's events hold a reference to this game until OnStopped removes both
        // handlers.
        appEvents.LiveOpsDataChanged += AddLiveOpsAnalyticsData;
        appEvents.GameStopped += OnStopped;
    }

    public IBoard Board { get; }
    public IHand Hand { get; }
    public GameModeStates GameModeStates { get; }
    public GameStates State { get; private set; }
    public bool IsActive => !IsFinishedCompletely && !IsPaused;
    /// <summary>
    /// Revived is not among these states, so a revived game counts as active again unless it is
    /// paused.
    /// </summary>
    public bool IsFinishedCompletely => State is GameStates.Loss or GameStates.LossRevivable or GameStates.Victory;
    public bool IsPaused { get; set; }
    public bool IsInputEnabled { get; private set; } = true;
    public string LevelType => levelTypeConfig.LevelType;
    public GameStartData GameStartData { get; } = new();
    public int TilesCountStart { get; }
    public int MovesCount => movesCounter.MovesCount;
    /// <summary>
    /// Milliseconds on the game stopwatch at the first accepted tap, -1 before it. Refused taps and
    /// moves not made by the player leave it alone.
    /// </summary>
    public int TimeToTap { get; private set; } = -1;
    public int TimeToMatch => Hand.TimeToMatch;
    public int RewardedPowerUpsReceived { get; set; }
    public int RewardedRevivesReceived { get; set; }
    public int CurrencySpent { get; private set; }
    public IReadOnlyDictionary<string, int> PowerUpsUsed => powerUpsUsed;
    public IReadOnlyDictionary<string, int> TransactionAnalyticsData => transactionAnalyticsData;
    public IReadOnlyDictionary<string, object?> LiveOpsAnalyticsData => liveOpsAnalyticsData;

    /// <summary>
    /// Raises its event only on a change, so MoveToHand can assign it after every move.
    /// </summary>
    public bool IsFinished
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            gameEvents.InvokeGameFinished(value);
        }
    }

    /// <summary>
    /// Raises its event on every assignment, even when the value stays the same.
    /// </summary>
    public float Progress
    {
        get;
        set
        {
            field = value;
            gameEvents.InvokeProgressChanged(value);
        }
    }

    public void MoveToHand(Tile tile, bool ignoreTilesAbove, bool clickedByPlayer, bool moveImmediate)
    {
        if (!CanMoveToHand(tile, ignoreTilesAbove, clickedByPlayer)) return;

        // Must be set before Hand.AddTile, which lets only tiles with this flag into a full hand.
        tile.IsMovedByMagicMatch = !clickedByPlayer;
        if (clickedByPlayer && TimeToTap < 0) TimeToTap = stopwatchesContainer.GetTimeMilliseconds(StopwatchIds.Game);
        Board.RemoveTile(tile);
        // Asked before the tile is added, so the blocker sees the hand as it was before the move.
        var isInputBlocked = levelTypeConfig.InputBlocker.ShouldBlockInputAfterMove(Hand, tile);
        if (isInputBlocked) SetBlockForTilesAndPowerUps(true, BlockReasonGameModeSpecific);
        Hand.AddTile(tile, moveImmediate);
        appEvents.InvokeTileMovedToHand(tile, clickedByPlayer);

        var isWon = IsWon();
        // Checked after the hand has cleared its matches. With room for 7 and 6 held, a seventh
        // tile that completes a set of three leaves 4, and the game goes on.
        IsFinished = Hand.IsFull || isWon;
        // The lock is meant to last until the victory is shown. Without one the player must go on.
        if (isInputBlocked && !isWon) SetBlockForTilesAndPowerUps(false, BlockReasonGameModeSpecific);
    }

    public void ForceWinGame()
    {
        if (!IsFinishedCompletely) FinishGame(GameStates.Victory);
    }

    public void ForceLoseGame()
    {
        if (!IsFinishedCompletely) LoseGame();
    }

    /// <summary>
    /// Expects a game that FinishGame has ended, since that removed the live-ops handler added
    /// again here. Input stays off and IsFinished stays true until CompleteRevive.
    /// </summary>
    public void ReviveGame()
    {
        State = GameStates.Revived;
        IsInputEnabled = false;
        appEvents.LiveOpsDataChanged += AddLiveOpsAnalyticsData;
    }

    public void CompleteRevive()
    {
        IsInputEnabled = true;
        IsFinished = false;
    }

    public void HandleTilePointerDown(Tile tile) => SetTileSelected(tile, true);

    public void HandleTilePointerUp(Tile tile) => SetTileSelected(tile, false);

    public void HandleTileViewMovedToHand(Tile tile)
    {
        gameEvents.InvokeTileAnimationCompleteMoveToHand(tile);
        // With room for 7 this is index 6. A tile that has already been matched has index -1 and
        // gives 0, so it cannot cause a loss.
        var isInLastSlot = Hand.GetIndexOfTile(tile) + 1 == Hand.MaxTilesCount;
        // IsFull is read again, because the hand may have lost tiles while this one was still
        // moving.
        if (!tile.IsMovedByMagicMatch && isInLastSlot && Hand.IsFull) LoseGame();
    }

    public void HandleTileViewCountChanged(IReadOnlyDictionary<char, int> tileViewCountsPerTileType)
    {
        foreach (var condition in levelTypeConfig.VictoryConditions)
        {
            // Several conditions may hold at once. FinishGame ignores a state that is already set,
            // so the victory is announced once.
            if (condition.IsGameWonCompletely(this, tileViewCountsPerTileType)) FinishGame(GameStates.Victory);
        }
    }

    public void AddPowerUpUsage(string powerUp) => Add(powerUpsUsed, powerUp, 1);

    public void AddTransactionAnalyticsData(string key, int count) => Add(transactionAnalyticsData, key, count);

    /// <summary>
    /// Adds to the value stored under the key unless the data asks to override: 2 followed by 3
    /// gives 5. Values to be added must be ints, as the casts throw on null or another type. The
    /// first value of a key is stored as it comes.
    /// </summary>
    public void AddLiveOpsAnalyticsData(LiveOpsData liveOpsData)
    {
        var (key, value, shouldOverride) = liveOpsData;
        if (!shouldOverride && liveOpsAnalyticsData.TryGetValue(key, out var present)) value = (int)present! + (int)value!;
        liveOpsAnalyticsData[key] = value;
    }

    public void AddCurrencySpent(int count) => CurrencySpent += count;

    public void CompleteAnimationMatch(Tile tile) => gameEvents.InvokeTileAnimationCompletedMatch(tile);
    public void OnMiddleOfShuffleAnimation(Tile tile) => gameEvents.InvokeMidShuffle(tile);
    public void CompleteAnimationShuffle(Tile tile) => gameEvents.InvokeTileAnimationCompleteShuffle(tile);
    public void CompleteAnimationMoveToBoard(Tile tile) => gameEvents.InvokeTileAnimationCompleteMoveToBoard(tile);
    public void CompleteAnimationMoveToGoldenTilesCounter() => gameEvents.InvokeTileAnimationCompleteMoveToGoldenTilesCounter();
    public void CompleteAnimationTeleporting() => gameEvents.InvokeTileAnimationCompleteTeleporting();

    /// <summary>
    /// The reason identifies who set the block. A tile stays blocked while any reason is left, so
    /// each caller must unblock with the reason it blocked with.
    /// </summary>
    public void SetBlockForIndividualTiles(bool blocked, string reason, Tile? tileException = null)
    {
        foreach (var layer in Board.Tiles)
        {
            foreach (var tile in layer)
            {
                if (tile != tileException) SetBlocked(tile);
            }
        }
        // The exception applies to the board only; tiles in the hand are all blocked.
        foreach (var tile in Hand.Tiles) SetBlocked(tile);

        void SetBlocked(Tile tile)
        {
            if (blocked) tile.Block(reason);
            else tile.Unblock(reason);
        }
    }

    public void SetTilesDarkenedBoard(bool darkened, Tile? tileException = null)
    {
        // The exception gets the opposite value, so darkening the board lights that tile, and
        // lighting the board darkens it.
        foreach (var tile in Board) tile.IsDarkened = tile == tileException ? !darkened : darkened;
    }

    public void SetBlockForTilesAndPowerUps(bool isBlocked, string reason)
    {
        SetBlockForIndividualTiles(isBlocked, reason);
        blocks.PowerUpBlocks.SetPowerUpsBlocked(isBlocked, reason);
    }

    /// <summary>
    /// A key that is not there yet counts from 0.
    /// </summary>
    static void Add(Dictionary<string, int> counts, string key, int count) =>
        counts[key] = counts.GetValueOrDefault(key) + count;

    /// <summary>
    /// Accepts only the three final states and throws for the others, so FinishGame must be called
    /// with one of these.
    /// </summary>
    static GameCompletionResult GetCompletionResult(GameStates state) => state switch
    {
        GameStates.Loss => GameCompletionResult.Loss,
        GameStates.LossRevivable => GameCompletionResult.LossRevivable,
        GameStates.Victory => GameCompletionResult.Victory,
        _ => throw new ArgumentOutOfRangeException(nameof(state), state, null),
    };

    /// <summary>
    /// Taps pass stricter checks than other moves: input must be on, the hand must have room and
    /// the tile must be the top of its stack. Both kinds need a tile on the board, and an uncovered
    /// one unless ignoreTilesAbove is set.
    /// </summary>
    bool CanMoveToHand(Tile tile, bool ignoreTilesAbove, bool clickedByPlayer)
    {
        // Refused without a log entry, since tapping while input is blocked is ordinary play. The
        // refusals below are logged as errors.
        if (clickedByPlayer && (!IsInputEnabled || IsTapBlocked(tile))) return false;
        if (!ignoreTilesAbove && tile.HasTilesAbove)
        {
            Log.Error($"It's not possible to move tile {tile.Position} to hand. There are tiles above.");
            return false;
        }
        if (clickedByPlayer && Hand.IsFull)
        {
            Log.Error("It's not possible to move tile to hand when hand is full.");
            return false;
        }
        if (clickedByPlayer && !tile.IsTopTileOnStack)
        {
            Log.Error("It's not possible to move tile to hand when is not top tile stack.");
            return false;
        }
        if (!tile.IsOnBoard)
        {
            Log.Error($"It's not possible to remove tile from board when tile is in {tile.State} state");
            return false;
        }
        return true;
    }

    /// <summary>
    /// A tile type without a block of its own gives null, which does not match the pattern and so
    /// leaves the tap allowed.
    /// </summary>
    bool IsTapBlocked(Tile tile) =>
        blocks.TileInputBlocks.AllTilesBlock.IsBlocked || blocks.TileInputBlocks.GetTileTypeBlock(tile.TileType) is { IsBlocked: true };

    bool IsWon()
    {
        foreach (var condition in levelTypeConfig.VictoryConditions)
        {
            if (condition.IsGameWon(this)) return true;
        }
        return false;
    }

    void SetTileSelected(Tile tile, bool isSelected)
    {
        // The pressed tile is left out, so it stays usable while the other tiles and the power-ups
        // are locked until release.
        SetBlockForIndividualTiles(isSelected, BlockReasonTileSelected, tile);
        blocks.PowerUpBlocks.SetPowerUpsBlocked(isSelected, BlockReasonTileSelected);
        gameEvents.InvokeTilePointerDownChanged(tile, isSelected);
    }

    /// <summary>
    /// The first loss can be revived. One that follows a revive is final, because State is then
    /// Revived.
    /// </summary>
    void LoseGame() => FinishGame(State == GameStates.Revived ? GameStates.Loss : GameStates.LossRevivable);

    void FinishGame(GameStates state)
    {
        if (state == State) return;
        // Handlers of this change still see the old State; those of the completion event below see
        // the new one.
        IsFinished = true;
        State = state;
        gameEvents.InvokeGameFinishedCompletely(GetCompletionResult(state));
        // Comes after the completion event, so live-ops data sent by its handlers still reaches
        // this game.
        appEvents.LiveOpsDataChanged -= AddLiveOpsAnalyticsData;
    }

    void OnStopped()
    {
        // Does nothing if FinishGame has already removed the handler.
        appEvents.LiveOpsDataChanged -= AddLiveOpsAnalyticsData;
        appEvents.GameStopped -= OnStopped;
    }

    /// <summary>
    /// Runs inside Hand.AddTile, so Progress is up to date before MoveToHand checks for a win. The
    /// set must not be empty, as its first tile supplies the icon.
    /// </summary>
    void OnTilesMatched(Tile[] matchedTiles)
    {
        gameEvents.InvokeTilesMatched(matchedTiles[0].TileIcon);
        // Sets of four count like sets of three.
        tilesCountMatched += TileSets.TilesPerMatch;
        // The cast avoids integer division, which would give 0 until the count reached the total.
        // Two sets of three out of 60 tiles give 6 / 60 = 0.1.
        Progress = (float)tilesCountMatched / TilesCountStart;
    }

    /// <summary>Its maker is made at the first game, since some of what a game needs follows the game process.</summary>
    public sealed class Factory : Factory<Level, NewGameParams, Game>;
}
