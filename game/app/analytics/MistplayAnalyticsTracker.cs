/*
 * Measures play in intervals of 300 seconds and logs a Playtime event at the end of those with
 * enough play or a watched ad. Initialize subscribes to tile moves and starts the timers, Tick
 * advances them and closes a full interval, and Dispose undoes Initialize. The event handler
 * counts tiles between ticks, and TrySendPlaytimeEvent weighs that count with the time on the
 * board.
 */
using System.Globalization;
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Tells a partner that rewards play time of each five minutes that were really played.</summary>
public sealed class MistplayAnalyticsTracker(
    SessionHelper sessionHelper,
    ISceneLoader sceneLoader,
    NavigationContainer navigationContainer,
    AppEvents appEvents) : IInitializable, ITickable, IDisposable
{
    const float ResetTimeS = 300;
    /// <summary>
    /// Three quarters of the interval.
    /// </summary>
    const float TimeOnGameScreenS = 225;
    const int TilesRequiredToSendEvent = 25;
    const string EventVersion = "2";

    readonly PersistentTimer globalTimer = new(PersistentTimerIds.MistplayGlobalTimer);
    readonly PersistentTimer gameScreenTimer = new(PersistentTimerIds.MistplayGameScreenTimer);
    readonly PreferenceValueInt tilesTapped = new("tiles_tapped_during_event_interval");
    readonly PreferenceValueBool hasWatchedAd = new("has_user_watched_interstitial_or_rewarded_ad");

    /// <summary>For the testers.</summary>
    public string GlobalTimerElapsedSeconds => globalTimer.ElapsedTime.ToString("0.00", CultureInfo.InvariantCulture);

    public string GamesScreenTimerElapsedSeconds => gameScreenTimer.ElapsedTime.ToString("0.00", CultureInfo.InvariantCulture);

    /// <summary>Popups over the board do not count as play.</summary>
    bool IsOnGameScreen => sceneLoader.ActiveScene == TileGameScenes.GameScene && navigationContainer.SceneNavigation is not { Stack.Count: > 1 };

    public void Initialize()
    {
        appEvents.TileMovedToHand += OnTileMovedToHand;
        globalTimer.Start();
        gameScreenTimer.Start();
    }

    public void Tick()
    {
        // With the setting off both timers stand still, so the interval waits and is not lost.
        if (!TileGameConfig.IsMistplayTrackPlaytimeIosEnabled) return;
        globalTimer.Tick();
        if (IsOnGameScreen) gameScreenTimer.Tick();
        if (globalTimer.ElapsedTime < ResetTimeS) return;
        // Must come before StartNextInterval, which clears the counts that this call judges.
        TrySendPlaytimeEvent(isDebugMode: false);
        StartNextInterval();
    }

    public void Dispose()
    {
        appEvents.TileMovedToHand -= OnTileMovedToHand;
        globalTimer.Stop();
        gameScreenTimer.Stop();
    }

    /// <param name="isDebugMode">Whatever the time on the game screen was.</param>
    public void TrySendPlaytimeEvent(bool isDebugMode)
    {
        // Debug mode waives only the time; the tiles are still needed. In a normal run 230 seconds
        // with 24 tiles are not enough, with 25 they are.
        var wasPlayed = (isDebugMode || gameScreenTimer.ElapsedTime >= TimeOnGameScreenS) && tilesTapped >= TilesRequiredToSendEvent;
        // A watched ad is enough by itself, without time or tiles.
        if (!wasPlayed && !hasWatchedAd) return;
        SDK.Analytics.LogEvent("Playtime", "Incent", "Mistplay", new()
        {
            ["EventVersion"] = EventVersion,
            ["TimeStamp"] = App.Current.Clock.GetLocalNow().ToString("o", CultureInfo.InvariantCulture),
            ["Session"] = sessionHelper.CurrentSessionGuid,
        });
    }

    void OnTileMovedToHand(Tile tile, bool tappedByPlayer)
    {
        // Tiles that a magic match moves do not count towards the 25.
        if (!tile.IsMovedByMagicMatch) tilesTapped.Value++;
    }

    /// <summary>Both timers go on from what the last interval had too much.</summary>
    void StartNextInterval()
    {
        hasWatchedAd.Value = false;
        tilesTapped.Value = 0;
        // An interval that ends at 300.4 seconds leaves 0.4 for the next, so late ticks do not add
        // up.
        globalTimer.Reset(globalTimer.ElapsedTime - ResetTimeS, save: true);
        // Reads the global timer after its reset, so both start at the same 0.4; the board time of
        // the old interval is dropped.
        gameScreenTimer.Reset(globalTimer.ElapsedTime, save: true);
    }
}
