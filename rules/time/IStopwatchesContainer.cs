namespace Tiles;

/// <summary>Named stopwatches that stand still while the game is paused or in the background.</summary>
public interface IStopwatchesContainer
{
    void AddStopwatch(StopwatchSetting setting);
    void StartStopwatch(string id);
    void ResetStopwatch(string id);
    void RestartStopwatch(string id);

    /// <summary>Seconds; 0 while the stopwatch is not started.</summary>
    float GetTime(string id);

    int GetTimeSeconds(string id);
    int GetTimeMilliseconds(string id);
}
