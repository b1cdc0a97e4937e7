namespace Sounds;

/// <summary>The raw material of the instruments.</summary>
static class Voice
{
    /// <summary>Pure tones that start together, softly within the attack, and ring until the last has died away.</summary>
    public static float[] Ring(double attack, params ReadOnlySpan<Partial> partials)
    {
        var seconds = 0.0;
        foreach (var partial in partials)
            seconds = Math.Max(seconds, partial.Seconds);
        return Shape(Tones(seconds, partials), attack, seconds / 4);
    }

    /// <summary>Pure tones that go on for so many seconds.</summary>
    public static float[] Tones(double seconds, params ReadOnlySpan<Partial> partials)
    {
        var voice = new float[(int)(seconds * Track.Rate)];
        foreach (var partial in partials)
        {
            // A point that circles and moves inwards; its height is the tone.
            var step = 2 * Math.PI * partial.Pitch / Track.Rate;
            var decay = Math.Pow(0.001, 1 / (partial.Seconds * Track.Rate));
            var (turnX, turnY) = (Math.Cos(step) * decay, Math.Sin(step) * decay);
            double x = partial.Gain, y = 0;
            for (var i = 0; i < voice.Length; i++)
            {
                voice[i] += (float)y;
                (x, y) = (x * turnX - y * turnY, x * turnY + y * turnX);
            }
        }
        return voice;
    }

    /// <summary>A breath of noise between two frequencies that swells and then dies away.</summary>
    public static float[] Noise(double seconds, double low, double high, double attack, int seed)
    {
        var random = new Random(seed);
        var voice = new float[(int)(seconds * Track.Rate)];
        for (var i = 0; i < voice.Length; i++)
            voice[i] = random.NextSingle() * 2 - 1;
        Filter.HighPass(low).Apply(voice);
        Filter.LowPass(high).Apply(voice);
        return Shape(voice, attack, seconds - attack);
    }

    /// <summary>Fades the voice in at its start and out at its end.</summary>
    public static float[] Shape(float[] voice, double attack, double release)
    {
        for (var i = 0; i < voice.Length; i++)
        {
            var start = attack > 0 ? Math.Min(1, i / (attack * Track.Rate)) : 1;
            var end = release > 0 ? Math.Min(1, (voice.Length - 1 - i) / (release * Track.Rate)) : 1;
            voice[i] *= (float)(start * start * (3 - 2 * start) * end * end * (3 - 2 * end));
        }
        return voice;
    }

    public static float[] Scale(float[] voice, double gain)
    {
        for (var i = 0; i < voice.Length; i++)
            voice[i] *= (float)gain;
        return voice;
    }

    public static void Mix(float[] voice, float[] other, double gain)
    {
        for (var i = 0; i < Math.Min(voice.Length, other.Length); i++)
            voice[i] += (float)(other[i] * gain);
    }
}
