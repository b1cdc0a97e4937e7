/*
 * Sums the finished stretches in elapsedTime and measures the running one from startTime. The
 * watch runs only while it is started and its set of pause reasons is empty.
 */
using Engine;

namespace Tiles;

/// <summary>Measures real time, whatever happens to the date, but not while it is paused for any reason.</summary>
public sealed class Stopwatch(StopwatchSetting setting, TimeProvider clock)
{
    readonly HashSet<string> pauseReasons = [];
    long startTime;
    float elapsedTime;

    public StopwatchSetting Setting { get; } = setting;
    public bool IsStarted { get; private set; }
    public bool IsPaused => pauseReasons.Count > 0;
    public bool IsActive => IsStarted && !IsPaused;

    public void Start()
    {
        if (IsStarted)
        {
            Log.Error($"Stopwatch {Setting.Id} can't be started twice. It's already started.");
            return;
        }
        IsStarted = true;
        startTime = clock.GetTimestamp();
    }

    public void Pause(string reason)
    {
        // Must come before the reason is added, which makes the running duration read 0. A second
        // reason therefore adds no time.
        elapsedTime += GetDurationSinceStart();
        pauseReasons.Add(reason);
    }

    public void Unpause(string reason)
    {
        var wasActive = IsActive;
        pauseReasons.Remove(reason);
        // Only removing the last reason opens a new stretch, so the paused time is left out.
        if (!wasActive && IsActive) startTime = clock.GetTimestamp();
    }

    public void Reset()
    {
        // Pause reasons survive, so a later start still waits for them.
        IsStarted = false;
        elapsedTime = 0;
    }

    public float GetDurationSinceStart() => IsActive ? (float)clock.GetElapsedTime(startTime).TotalSeconds : 0;

    public float GetTime() => IsStarted ? elapsedTime + GetDurationSinceStart() : 0;
}
