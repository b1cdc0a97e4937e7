/*
 * Keeps stopwatches by id on the application's clock and pauses them while the app is out of focus
 * or the game is paused. Initialize registers the built-in ones and begins to listen for focus
 * changes, while game pauses are followed from construction on. Both handlers end in
 * SetPauseForStopwatches, each with its own filter and reason, so a stopwatch is told which cause
 * has come or gone.
 */
using Engine;

namespace Tiles;

public sealed class StopwatchesContainer : IStopwatchesContainer, IInitializable, IDisposable
{
    const string ReasonAppFocus = "app_not_in_focus";
    const string ReasonGamePause = "game_is_paused";

    readonly App app = App.Current;
    readonly Dictionary<string, Stopwatch> stopwatches = [];

    public StopwatchesContainer(GamePause gamePause) => gamePause.IsPausedChanged += OnGamePauseChanged;

    public void Initialize()
    {
        foreach (var id in (string[])[StopwatchIds.Game, StopwatchIds.PowerUpReminderCooldown, StopwatchIds.PlayerInactive])
            AddStopwatch(new(id, ShouldPauseWhenAppNotInFocus: true, ShouldPauseWhenGameIsPaused: true));
        app.FocusChanged += OnFocusChanged;
    }

    public void Dispose() => app.FocusChanged -= OnFocusChanged;

    /// <summary>
    /// An id that is already known keeps its first stopwatch and setting, since TryAdd ignores the
    /// second.
    /// </summary>
    public void AddStopwatch(StopwatchSetting setting) => stopwatches.TryAdd(setting.Id, new(setting, app.Clock));

    public void StartStopwatch(string id) => GetStopwatch(id)?.Start();

    public void ResetStopwatch(string id) => GetStopwatch(id)?.Reset();

    public void RestartStopwatch(string id)
    {
        if (GetStopwatch(id) is not { } stopwatch) return;
        stopwatch.Reset();
        stopwatch.Start();
    }

    /// <summary>
    /// An unknown id logs an error and reads as 0, just like a stopwatch that has not run.
    /// </summary>
    public float GetTime(string id) => GetStopwatch(id)?.GetTime() ?? 0;

    public int GetTimeSeconds(string id) => (int)MathF.Round(GetTime(id));

    /// <summary>
    /// Scaling comes before rounding, so 1.2346 seconds give 1235 and not 1000.
    /// </summary>
    public int GetTimeMilliseconds(string id) => (int)MathF.Round(GetTime(id) * 1000);

    Stopwatch? GetStopwatch(string id)
    {
        if (stopwatches.TryGetValue(id, out var stopwatch)) return stopwatch;
        Log.Error($"There's no stopwatch with id {id}.");
        return null;
    }

    void OnFocusChanged(bool isInFocus) =>
        SetPauseForStopwatches(!isInFocus, setting => setting.ShouldPauseWhenAppNotInFocus, ReasonAppFocus);

    void OnGamePauseChanged(bool isPaused) =>
        SetPauseForStopwatches(isPaused, setting => setting.ShouldPauseWhenGameIsPaused, ReasonGamePause);

    void SetPauseForStopwatches(bool isPaused, Predicate<StopwatchSetting> filter, string reason)
    {
        foreach (var stopwatch in stopwatches.Values.Where(stopwatch => filter(stopwatch.Setting)))
        {
            if (isPaused) stopwatch.Pause(reason);
            else stopwatch.Unpause(reason);
        }
    }
}
