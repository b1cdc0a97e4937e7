namespace Engine;

/// <summary>Hands the speakers of each frame over to the sound device.</summary>
public sealed class Audio
{
    readonly ISoundDevice device;
    readonly Clock clock;
    readonly Jobs jobs;
    readonly VoiceMix mix = new();
    readonly List<Speaker> playing = [];
    readonly List<Voice> starting = [];
    bool? isHeard;          // not known before the first sound
    double? pausedAt;
    double pausedFor;

    internal Audio(ISoundDevice device, Clock clock, Jobs jobs)
    {
        this.device = device;
        this.clock = clock;
        this.jobs = jobs;
    }

    /// <summary>The sound goes to another device now, or to the same one anew.</summary>
    public event Action? DeviceChanged;

    /// <summary>Real time without pauses: a slow frame does not hold up the sound.</summary>
    internal double Now => (pausedAt ?? clock.Time) - pausedFor;

    /// <summary>Opens the device anew, for example after another program has taken it.</summary>
    public void Restart()
    {
        isHeard = device.Open(mix);
        DeviceChanged?.Invoke();
    }

    /// <summary>When the next sound has come to its end, if ever.</summary>
    internal double NextEnd
    {
        get
        {
            var next = double.PositiveInfinity;
            foreach (var speaker in playing) next = Math.Min(next, clock.Time + speaker.Left);
            return next;
        }
    }

    internal void Start(Voice voice) => starting.Add(voice);

    internal void Add(Speaker speaker)
    {
        if (!playing.Contains(speaker)) playing.Add(speaker);
    }

    /// <summary>Starts what was played in this frame, all on one sample.</summary>
    internal void Step()
    {
        for (var i = playing.Count - 1; i >= 0; i--)
        {
            if (!playing[i].Steer()) playing.RemoveAt(i);
        }

        if (starting.Count == 0) return;
        if (isHeard ??= device.Open(mix)) Start([.. starting]);
        starting.Clear();
    }

    /// <summary>While the window is minimised nothing is heard.</summary>
    internal void Pause(bool on)
    {
        device.Pause(on);
        if (pausedAt is { } since) pausedFor += clock.Time - since;
        pausedAt = on ? clock.Time : null;
    }

    internal void End() => device.Dispose();

    void Start(Voice[] together) => jobs.Run(() =>
    {
        foreach (var voice in together) voice.Open(jobs);
        mix.Start(together);
    }).Forget();
}
