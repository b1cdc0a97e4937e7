namespace Sounds;

/// <summary>A stereo recording into which voices are mixed.</summary>
sealed class Track(double seconds)
{
    public const int Rate = 44100;

    public float[][] Channels { get; } = [new float[(int)Math.Round(seconds * Rate)], new float[(int)Math.Round(seconds * Rate)]];
    public int Samples => Channels[0].Length;
    public double Seconds => seconds;

    /// <summary>Mixes a voice in; pan goes from -1, left, to 1, right.</summary>
    public void Add(float[] voice, double at, double gain = 1, double pan = 0)
    {
        var start = Math.Max(0, (int)(at * Rate));
        var count = Math.Min(voice.Length, Samples - start);
        for (var channel = 0; channel < 2; channel++)
        {
            var angle = Math.PI / 4 * (1 + (channel == 0 ? -pan : pan));
            var level = (float)(gain * Math.Sin(angle));
            for (var i = 0; i < count; i++)
                Channels[channel][start + i] += voice[i] * level;
        }
    }

    /// <summary>
    /// Plays notes with an instrument, low ones more to the left and high ones to the right, each a few
    /// milliseconds off and a little louder or softer, as hands would.
    /// </summary>
    public void Play(IEnumerable<Note> notes, Func<Note, float[]> instrument, double gain, double pan = 0, double width = 0.3)
    {
        var hand = new Random(7);
        foreach (var note in notes)
        {
            var side = Math.Clamp(pan + width * Math.Log2(note.Pitch / 392), -0.9, 0.9);
            Add(instrument(note), note.At + 0.012 * hand.NextDouble(), gain * note.Strength * (0.88 + 0.24 * hand.NextDouble()), side);
        }
    }

    public void Add(Track other, double gain = 1)
    {
        for (var channel = 0; channel < 2; channel++)
        {
            for (var i = 0; i < Math.Min(Samples, other.Samples); i++)
                Channels[channel][i] += (float)(other.Channels[channel][i] * gain);
        }
    }

    public void Apply(Filter filter)
    {
        foreach (var channel in Channels)
            filter.Apply(channel);
    }

    public void Scale(double gain)
    {
        foreach (var channel in Channels)
        {
            for (var i = 0; i < channel.Length; i++)
                channel[i] *= (float)gain;
        }
    }

    /// <summary>Lets the last seconds die away to silence.</summary>
    public void FadeOut(double seconds)
    {
        var length = (int)(seconds * Rate);
        foreach (var channel in Channels)
        {
            for (var i = 0; i < length; i++)
                channel[Samples - 1 - i] *= (float)(0.5 - 0.5 * Math.Cos(Math.PI * i / length));
        }
    }
}
