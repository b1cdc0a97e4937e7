using Engine;

namespace Tiles;

/// <summary>Counts seconds of play over several runs of the game. Its owner ticks it and decides when to save.</summary>
public sealed class PersistentTimer
{
    readonly PreferenceValueFloat savedElapsedTime;
    bool isRunning;

    public PersistentTimer(string id)
    {
        savedElapsedTime = new(id, 0, forceSave: true);
        ElapsedTime = savedElapsedTime;
    }

    public float ElapsedTime { get; set; }

    public void Start() => isRunning = true;

    /// <summary>Stops counting without saving.</summary>
    public void Pause() => isRunning = false;

    public void Stop()
    {
        isRunning = false;
        SaveElapsedTime();
    }

    /// <summary>To be called once a frame.</summary>
    public void Tick()
    {
        if (isRunning) ElapsedTime += App.Current.Clock.RealDelta;
    }

    public void Reset(float value, bool save)
    {
        ElapsedTime = value;
        if (save) SaveElapsedTime();
    }

    public void SaveElapsedTime() => savedElapsedTime.Value = ElapsedTime;
}
