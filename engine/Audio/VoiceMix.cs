using System.Collections.Concurrent;

namespace Engine;

/// <summary>All voices that sound, added up on the thread of the sound device.</summary>
sealed class VoiceMix
{
    public const int Rate = 44100;

    /// <summary>Above this the sum is bent, so that many loud sounds at once do not crackle.</summary>
    const float Loud = 0.8f;

    readonly ConcurrentQueue<Voice[]> starting = new();
    readonly List<Voice> voices = [];

    /// <summary>Starts voices on the same sample. Comes from another thread.</summary>
    public void Start(Voice[] together) => starting.Enqueue(together);

    public void Fill(Span<float> stereo)
    {
        stereo.Clear();
        while (starting.TryDequeue(out var together)) voices.AddRange(together);
        for (var i = voices.Count - 1; i >= 0; i--)
        {
            if (!Add(voices[i], stereo)) voices.RemoveAt(i);
        }

        foreach (ref var sample in stereo)
        {
            var excess = MathF.Abs(sample) - Loud;
            if (excess > 0) sample = MathF.CopySign(Loud + (1 - Loud) * MathF.Tanh(excess / (1 - Loud)), sample);
        }
    }

    static bool Add(Voice voice, Span<float> stereo)
    {
        try
        {
            return voice.AddTo(stereo);
        }
        catch (Exception e)
        {
            // A damaged file must not end the program: nobody above this thread catches anything.
            Log.Exception(e);
            return false;
        }
    }
}
