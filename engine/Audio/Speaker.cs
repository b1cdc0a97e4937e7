namespace Engine;

/// <summary>Plays a sound. Speakers started in one frame begin on the same sample.</summary>
public sealed class Speaker : Component
{
    public Sound? Sound { get; set; }

    public bool Loops { get; set; }

    public float Pitch { get; set; } = 1;

    public float Volume { get; set; } = 1;

    public MixerGroup? Group { get; set; }

    public bool IsPlaying => throw new NotImplementedException();

    public void Play() => throw new NotImplementedException();

    public void Pause() => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();
}
