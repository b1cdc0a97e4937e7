namespace Engine;

public sealed class Audio
{
    internal Audio(ISoundDevice device, Clock clock, Content content, Jobs jobs) => _ = (device, clock, content, jobs);

    public event Action? DeviceChanged;

    public void Restart() => DeviceChanged?.Invoke();

    /// <summary>Starts what was played in this frame, all on one sample.</summary>
    internal void Step() { }

    /// <summary>While the window is minimised nothing is heard.</summary>
    internal void Pause(bool on) { }
}
