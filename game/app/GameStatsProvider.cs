/*
 * Turns the events of games and navigation into counters and raises events of its own when some of
 * them change. Watch subscribes to a scene's sources and returns an object whose disposal
 * unsubscribes; the counters live on in this provider between scenes. The handlers share a state
 * that tells whether the present game is running, won or lost, so that a loss is counted once and
 * can be taken back by a reviver.
 */
using Engine;

namespace Tiles;

/// <summary>
/// Counts how the player plays, over the installation and in this run. Each scene lends it its games and its map.
/// </summary>
public sealed class GameStatsProvider(GameModel gameModel)
{
    /// <summary>
    /// Stored as preferences, one for each level type, and so kept between runs, unlike the plain
    /// counters below.
    /// </summary>
    readonly Dictionary<string, PreferenceValueInt> playsPerLevelType =
        LevelType.AllTypes.ToDictionary(type => type, type => new PreferenceValueInt($"number_of_plays_{type}"));

    GameState state;
    int sagaMapOpened, gamesPlayed;

    public event Action<string, int>? NumberOfPlaysChanged;
    public event Action<int>? SessionGamesPlayedChanged;
    public event Action<int>? NumberSagaMapOpenedPerSessionChanged;

    enum GameState
    {
        GameStopped = 0,
        GameStarted = 1,
        GameVictory = 2,
        GameDefeat = 3,
    }

    /// <summary>A revived loss does not count, a game left unfinished does.</summary>
    public int ConsecutiveLosses { get; set; }

    /// <summary>In this run.</summary>
    public int GamesWon { get; private set; }

    /// <summary>Ends when the answer is disposed.</summary>
    public IDisposable Watch(IGameProcess gameProcess, INavigationHelper navigationHelper, GameEvents gameEvents)
    {
        gameProcess.GameStarted += OnGameStarted;
        gameProcess.GameStopped += OnGameStopped;
        navigationHelper.ShowingMapStarted += OnShowingMapStarted;
        gameEvents.GameFinishedCompletely += OnGameFinishedCompletely;
        gameEvents.ReviverUsed += OnReviverUsed;
        // Must mirror the subscriptions above: one left behind would go on counting for a scene
        // that has ended.
        return new Ending(() =>
        {
            gameProcess.GameStarted -= OnGameStarted;
            gameProcess.GameStopped -= OnGameStopped;
            navigationHelper.ShowingMapStarted -= OnShowingMapStarted;
            gameEvents.GameFinishedCompletely -= OnGameFinishedCompletely;
            gameEvents.ReviverUsed -= OnReviverUsed;
        });
    }

    void OnShowingMapStarted() => NumberSagaMapOpenedPerSessionChanged?.Invoke(++sagaMapOpened);

    void OnGameStarted(IGame game)
    {
        if (gameModel.Level?.Type is { } type && playsPerLevelType.TryGetValue(type, out var plays))
        {
            plays.Value++;
            NumberOfPlaysChanged?.Invoke(type, plays.Value);
        }
        else
        {
            // An unknown type, or no level at all, is logged, but the game still counts for the
            // session below.
            Log.Error($"Can't find value number_of_plays_{gameModel.Level?.Type} in sagaPlaysPerLevelType");
        }

        SessionGamesPlayedChanged?.Invoke(++gamesPlayed);
        state = GameState.GameStarted;
    }

    void OnGameFinishedCompletely(GameCompletionResult result)
    {
        var isVictory = result == GameCompletionResult.Victory;
        if (isVictory) GamesWon++;
        // A victory ends the row; any other result lengthens it.
        ConsecutiveLosses = isVictory ? 0 : ConsecutiveLosses + 1;
        state = isVictory ? GameState.GameVictory : GameState.GameDefeat;
    }

    void OnReviverUsed()
    {
        // Takes back the loss that was just counted: after two losses a defeat makes 3, the
        // reviver 2 again. The game then counts as running, so leaving it makes 3 once more.
        if (state != GameState.GameDefeat) return;
        ConsecutiveLosses--;
        state = GameState.GameStarted;
    }

    void OnGameStopped(IGame game)
    {
        // A game that was won or lost has been counted already. Only one still running when it
        // stops was left unfinished, and that is a loss.
        if (state != GameState.GameStarted) return;
        ConsecutiveLosses++;
        state = GameState.GameStopped;
    }

    sealed class Ending(Action end) : IDisposable
    {
        public void Dispose() => end();
    }
}
