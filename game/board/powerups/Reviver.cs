using Engine;

namespace Tiles;

/// <summary>Gives a lost game back: some tiles return from the hand to the board, which is then shuffled.</summary>
public sealed class Reviver(
    IGameModel gameModel,
    GameEvents gameEvents,
    PowerUpsProvider powerUpsProvider,
    IPowerUpsAnalytics powerUpsAnalytics,
    CurrencyAnalytics currencyAnalytics,
    ILiveOpsEventAnalytics[] eventAnalytics) : IInitializable
{
    const int UndoSteps = 3;
    const int ShuffleSteps = 1;
    const double SecondsBetweenUndos = 0.15;

    readonly IPowerUp undo = powerUpsProvider.GetPowerUp(PowerUpConstants.PowerUpUndo)!;
    readonly IPowerUp shuffle = powerUpsProvider.GetPowerUp(PowerUpConstants.PowerUpShuffle)!;
    IGame? revivedGame;
    int undoLeft;
    int shuffleLeft;

    public void Initialize()
    {
        undo.OnCompleted += OnUndoCompleted;
        shuffle.OnCompleted += OnShuffleCompleted;
    }

    /// <summary>Starts a revive that is paid for. The game takes taps again when it has ended.</summary>
    /// <param name="screenName">The screen that offered it.</param>
    /// <param name="isBoughtWithCoins">False when it was given for an ad.</param>
    public void UseRevivalPowerUps(string screenName, bool isBoughtWithCoins) => Revive(screenName, isBoughtWithCoins).Forget();

    async Task Revive(string screenName, bool isBoughtWithCoins)
    {
        if (gameModel.Game is not { } game) return;
        game.ReviveGame();
        LogRevive(game, screenName, isBoughtWithCoins);
        gameEvents.InvokeReviverUsed();

        revivedGame = game;
        var steps = Math.Min(game.Hand.Tiles.Count, UndoSteps);
        undoLeft = steps;
        shuffleLeft = ShuffleSteps;
        if (steps == 0) Continue();
        for (var i = 0; i < steps && gameModel.Game == game; i++)
        {
            // A step that cannot run counts as done, or the game would stay locked for ever.
            if (!undo.UseForFree()) OnUndoCompleted();
            await Wait.Seconds(SecondsBetweenUndos);
        }
    }

    void OnUndoCompleted()
    {
        if (undoLeft == 0) return;
        undoLeft--;
        Continue();
    }

    void OnShuffleCompleted()
    {
        if (shuffleLeft == 0 || undoLeft > 0) return;
        shuffleLeft--;
        Continue();
    }

    void Continue()
    {
        if (undoLeft > 0 || gameModel.Game != revivedGame) return;
        if (shuffleLeft == 0) revivedGame?.CompleteRevive();
        else if (!shuffle.UseForFree()) OnShuffleCompleted();
    }

    void LogRevive(IGame game, string screenName, bool isBoughtWithCoins)
    {
        var isHardLevel = gameModel.GetGameStateData().IsHardLevelVisuals;
        var levelNumber = TileGameAnalytics.GetAnalyticsLevelNumber(gameModel);
        var flow = gameModel.TypeFlowHelper?.GameTypeFlow;
        // An event that offered the revive on its own screen logs it itself.
        if (Array.Find(eventAnalytics, analytics => analytics.ConfirmationScreenName == screenName) is { } analytics)
            analytics.LogConfirmationScreenInteraction(screenName, levelNumber, flow, isHardLevel, isBoughtWithCoins);
        else
            TileGameAnalytics.LogRevive(screenName, levelNumber, flow, isHardLevel, isBoughtWithCoins);
        if (isBoughtWithCoins) currencyAnalytics.LogRevivePurchasedByCoins();

        LogSteps(undo, UndoSteps);
        LogSteps(shuffle, ShuffleSteps);
        game.AddTransactionAnalyticsData(isBoughtWithCoins ? "revive_coins" : "revive_rewarded", 1);

        void LogSteps(IPowerUp powerUp, int steps)
        {
            powerUpsAnalytics.LogReceivePowerUpFromRevive(powerUp.ItemId, steps, powerUp.Count + steps, isBoughtWithCoins);
            powerUpsAnalytics.LogPowerUpUsageFromRevive(powerUp.ItemId, -steps, powerUp.Count);
        }
    }
}
