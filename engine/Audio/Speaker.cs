namespace Engine;

/// <summary>Plays a sound. Speakers started in one frame begin on the same sample.</summary>
public sealed class Speaker : Component
{
    // Frame times add up to a little less or more than a sound's length.
    const double Tolerance = 0.0001;

    Audio? audio;
    Voice? voice;
    bool isOn;
    double place;           // seconds into the sound, when the clock stood at
    double placedAt;

    /// <summary>A new sound ends the old one.</summary>
    public Sound? Sound
    {
        get;
        set
        {
            Stop();
            field = value;
        }
    }

    public bool Loops
    {
        get;
        set
        {
            // What loops no more still plays to its end.
            if (field && !value && isOn) Place(Position % Sound!.Length);
            field = value;
        }
    }

    public float Pitch
    {
        get;
        set
        {
            Place(Position);
            field = Math.Max(0, value);
        }
    } = 1;

    public float Volume { get; set; } = 1;

    public MixerGroup? Group { get; set; }

    /// <summary>True from the call of <see cref="Play"/> until the sound has ended, also when nobody hears it.</summary>
    public bool IsPlaying => isOn && (Loops || Position is var now && (now == 0 || now < Sound!.Length - Tolerance));

    /// <summary>Seconds until the sound has ended by itself.</summary>
    internal double Left => isOn && !Loops && Pitch > 0 ? (Sound!.Length - Position) / Pitch : double.PositiveInfinity;

    double Position => isOn ? place + (audio!.Now - placedAt) * Pitch : place;

    /// <summary>Goes on after a pause; else starts from the beginning.</summary>
    public void Play()
    {
        if (!IsRunning || Sound == null) return;
        audio ??= Ambient.Get<Audio>();
        if (isOn || voice == null)
        {
            Stop();
            voice = new(Sound);
            audio.Start(voice);
        }

        Place(place);
        isOn = true;
        voice.IsPaused = false;
        audio.Add(this);
    }

    public void Pause()
    {
        if (!IsPlaying) return;
        Place(Position);
        isOn = false;
        voice!.IsPaused = true;
    }

    public void Stop()
    {
        // What came to its end may be heard for some milliseconds more.
        if (!isOn || IsPlaying) voice?.IsStopped = true;
        voice = null;
        isOn = false;
        place = 0;
    }

    /// <summary>Tells the voice how it is to sound now. False once there is nothing to tell.</summary>
    internal bool Steer()
    {
        if (voice == null) return false;
        voice.Gain = Volume * (Group?.Gain ?? 1);
        voice.Pitch = Pitch;
        voice.Loops = Loops;
        return IsPlaying;
    }

    private protected override void RunningChanged(bool running)
    {
        if (!running) Stop();
    }

    void Place(double seconds)
    {
        place = seconds;
        placedAt = audio?.Now ?? 0;
    }
}
