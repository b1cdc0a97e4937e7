/*
 * Turns events of play into log entries through the logger of the current game type. First tap and
 * first match are remembered in the preferences, the middle of a game only in a flag that each
 * generated game clears. The tap is heard only between Initialize and Dispose; the other events
 * are hooked up in the constructor.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Logs the player's first tap and first match, and the middle of each game.</summary>
public sealed class GameProcessEventsHandler : IInitializable, IDisposable
{
    const string WasTileMoved = "was_tile_moved";
    const string WereTilesMatched = "were_tiles_matched";

    readonly GameModel gameModel;
    readonly AppEvents appEvents;
    bool isGameMiddlePassed;

    public GameProcessEventsHandler(GameEvents gameEvents, GameModel gameModel, IGameProcess gameProcess, AppEvents appEvents)
    {
        this.gameModel = gameModel;
        this.appEvents = appEvents;
        gameEvents.TilesMatched += _ => LogFirstTime(TileGameAnalyticsEvents.FirstMatch, WereTilesMatched);
        gameEvents.ProgressChanged += OnProgressChanged;
        gameProcess.GameGenerated += _ => isGameMiddlePassed = false;
    }

    IGameEventLogger Logger => gameModel.TypeHelper!.GameEventLogger;

    public void Initialize() => appEvents.TileMovedToHand += OnTileMovedToHand;

    public void Dispose() => appEvents.TileMovedToHand -= OnTileMovedToHand;

    void OnTileMovedToHand(Tile tile, bool tappedByPlayer)
    {
        if (!tile.IsMovedByMagicMatch) LogFirstTime(TileGameAnalyticsEvents.FirstTap, WasTileMoved);
    }

    void OnProgressChanged(float progress)
    {
        // Progress of 0.49 is ignored, 0.5 is logged, and what follows in the same game is not.
        // During a tutorial the flag stays unset, so a later change can still log the middle.
        if (isGameMiddlePassed || progress < 0.5f || gameModel.IsTutorialActive) return;
        isGameMiddlePassed = true;
        Logger.LogGameMiddle(gameModel.GetGameStateData());
    }

    /// <summary>Once for each installation; what a tutorial asks for does not count.</summary>
    void LogFirstTime(string eventName, string preferenceKey)
    {
        if (PreferencesEx.GetBool(preferenceKey) || gameModel.IsTutorialActive || gameModel.IsPowerUpTutorialActive) return;
        Logger.LogFirstTime(eventName, gameModel.GetGameStateData());
        // Marked only after logging, so an exception from the logger leaves the event open for the
        // next try.
        PreferencesEx.SetBool(preferenceKey, true);
        App.Current.Preferences.Save();
    }
}
