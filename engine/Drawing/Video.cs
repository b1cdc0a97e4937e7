namespace Engine;

/// <summary>Motion-JPEG with plain sound in an AVI file. Every play ends with exactly one of ended, failed or stopped.</summary>
public sealed class Video : Component
{
    public string Source { get; set; } = "";

    public Texture Texture => throw new NotImplementedException();

    public long Frame => throw new NotImplementedException();

    public Action? Ended { get; set; }

    public Action<string>? Failed { get; set; }

    public bool IsPlaying => false;

    public void Play() => throw new NotImplementedException();

    public void Stop() => throw new NotImplementedException();
}
