namespace Tiles;

/// <summary>One attempt at one level.</summary>
public interface IGame
{
    IBoard Board { get; }
    IHand Hand { get; }
    GameModeStates GameModeStates { get; }
    GameStates State { get; }

    /// <summary>The game goes on and is not paused.</summary>
    bool IsActive { get; }

    /// <summary>The model has reached an end. The views may still be catching up, and a revive takes it back.</summary>
    bool IsFinished { get; set; }

    bool IsFinishedCompletely { get; }
    bool IsPaused { get; set; }

    /// <summary>Off while the game is being revived.</summary>
    bool IsInputEnabled { get; }

    string LevelType { get; }
    GameStartData GameStartData { get; }

    /// <summary>The matched share of the tiles, 0 to 1.</summary>
    float Progress { get; set; }

    int TilesCountStart { get; }
    int MovesCount { get; }

    /// <summary>Milliseconds of play until the first tap, -1 before it.</summary>
    int TimeToTap { get; }

    /// <summary>Milliseconds of play until the first match, -1 before it.</summary>
    int TimeToMatch { get; }

    int RewardedPowerUpsReceived { get; set; }
    int RewardedRevivesReceived { get; set; }

    /// <summary>Coins spent during the game.</summary>
    int CurrencySpent { get; }

    IReadOnlyDictionary<string, int> PowerUpsUsed { get; }
    IReadOnlyDictionary<string, int> TransactionAnalyticsData { get; }
    IReadOnlyDictionary<string, object?> LiveOpsAnalyticsData { get; }

    void MoveToHand(Tile tile, bool ignoreTilesAbove, bool clickedByPlayer, bool moveImmediate);

    void ForceWinGame();
    void ForceLoseGame();
    void ReviveGame();
    void CompleteRevive();

    void HandleTilePointerDown(Tile tile);
    void HandleTilePointerUp(Tile tile);
    void HandleTileViewMovedToHand(Tile tile);
    void HandleTileViewCountChanged(IReadOnlyDictionary<char, int> tileViewCountsPerTileType);

    void AddPowerUpUsage(string powerUp);
    void AddTransactionAnalyticsData(string key, int count);
    void AddLiveOpsAnalyticsData(LiveOpsData liveOpsData);
    void AddCurrencySpent(int count);

    void CompleteAnimationMatch(Tile tile);
    void OnMiddleOfShuffleAnimation(Tile tile);
    void CompleteAnimationShuffle(Tile tile);
    void CompleteAnimationMoveToBoard(Tile tile);
    void CompleteAnimationMoveToGoldenTilesCounter();
    void CompleteAnimationTeleporting();

    void SetBlockForIndividualTiles(bool blocked, string reason, Tile? tileException = null);
    void SetTilesDarkenedBoard(bool darkened, Tile? tileException = null);
    void SetBlockForTilesAndPowerUps(bool isBlocked, string reason);
}
