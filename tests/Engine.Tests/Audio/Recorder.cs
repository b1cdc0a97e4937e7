namespace Engine.Tests;

/// <summary>A sound device that keeps what it would play.</summary>
sealed class Recorder : ISoundDevice
{
    VoiceMix? mix;

    public bool Open(VoiceMix from)
    {
        mix = from;
        return true;
    }

    public void Pause(bool on) { }

    public void Dispose() { }

    /// <summary>The next so many frames, left and right.</summary>
    public (float[] Left, float[] Right) Listen(int frames)
    {
        var stereo = new float[2 * frames];
        mix?.Fill(stereo);
        return ([.. stereo.Where((_, i) => i % 2 == 0)], [.. stereo.Where((_, i) => i % 2 == 1)]);
    }
}
