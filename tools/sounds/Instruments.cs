namespace Sounds;

/// <summary>What plays the notes.</summary>
static class Instruments
{
    /// <summary>A thumb piano: a warm tone, a short glassy overtone, and the thumb leaving the tine.</summary>
    public static float[] Kalimba(Note note)
    {
        var low = Math.Clamp(440 / note.Pitch, 0.5, 2);
        var voice = Voice.Ring(0.004,
            new(note.Pitch, 0.5, 2.6 * low), new(note.Pitch * 1.0018, 0.22, 2.2 * low),
            new(note.Pitch * 2.005, 0.22 * note.Strength, 1.1 * low), new(note.Pitch * 3.01, 0.1 * note.Strength, 0.5),
            new(note.Pitch * 5.42, 0.15 * note.Strength * note.Strength, 0.25));
        Voice.Mix(voice, Voice.Noise(0.03, 400, 1800, 0.002, seed: 3), 0.05);
        return voice;
    }

    /// <summary>A wooden bar under a soft mallet.</summary>
    public static float[] Marimba(Note note)
    {
        var low = Math.Clamp(330 / note.Pitch, 0.5, 2);
        return Voice.Ring(0.005,
            new(note.Pitch, 0.7, 1.5 * low), new(note.Pitch * 3.98, 0.09 * note.Strength, 0.3), new(note.Pitch * 9.3, 0.02 * note.Strength, 0.08));
    }

    /// <summary>A plucked nylon string. Its overtones are those of a string pulled a quarter of the way along.</summary>
    public static float[] Harp(Note note)
    {
        var partials = new List<Partial>();
        for (var n = 1; n <= 12 && n * note.Pitch < 7000; n++)
        {
            var gain = Math.Abs(Math.Sin(Math.PI * n * 0.27)) / Math.Pow(n, 1.65 - 0.3 * note.Strength);
            var seconds = 3.2 / (1 + 0.45 * (n - 1)) * Math.Clamp(Math.Sqrt(300 / note.Pitch), 0.6, 1.4);
            var pitch = n * note.Pitch * Math.Sqrt(1 + 0.00006 * n * n);
            partials.Add(new(pitch, 0.42 * gain, seconds));
            partials.Add(new(pitch * 1.0012, 0.18 * gain, seconds * 0.8));
        }
        return Voice.Ring(0.003, [.. partials]);
    }

    /// <summary>A small bell with little metal in it.</summary>
    public static float[] Bell(Note note) => Voice.Ring(0.003,
        new(note.Pitch, 0.5, 2.4), new(note.Pitch * 1.0023, 0.2, 2.2), new(note.Pitch * 2.76, 0.1 * note.Strength, 0.7),
        new(note.Pitch * 5.4, 0.04 * note.Strength, 0.2));

    /// <summary>A soft bass without any attack of its own.</summary>
    public static float[] Bass(Note note)
    {
        var voice = Voice.Tones(note.Length + 0.3,
            new(note.Pitch, 0.8, 7), new(note.Pitch * 2, 0.16, 4), new(note.Pitch * 3, 0.05, 2));
        return Voice.Shape(voice, 0.03, 0.5);
    }

    /// <summary>Many strings far away: three slightly detuned tones for each note, which swell and fade.</summary>
    public static float[] Pad(Note note)
    {
        var partials = new List<Partial>();
        foreach (var detune in (ReadOnlySpan<double>)[0.9975, 1, 1.0029])
        {
            for (var n = 1; n <= 6; n++)
                partials.Add(new(n * note.Pitch * detune, 0.16 / Math.Pow(n, 1.7), double.PositiveInfinity));
        }
        return Voice.Shape(Voice.Tones(note.Length + 1.1, [.. partials]), 1.1, 1.5);
    }

    /// <summary>A wooden flute: breath, and a tremble that sets in late.</summary>
    public static float[] Flute(Note note)
    {
        var voice = new float[(int)((note.Length + 0.12) * Track.Rate)];
        var phase = 0.0;
        for (var i = 0; i < voice.Length; i++)
        {
            var time = (double)i / Track.Rate;
            var tremble = Math.Clamp(time - 0.35, 0, 0.8) * Math.Sin(2 * Math.PI * 4.7 * time);
            phase += 2 * Math.PI * note.Pitch * (1 + 0.0035 * tremble) / Track.Rate;
            var tone = Math.Sin(phase) + 0.16 * Math.Sin(2 * phase) + 0.07 * Math.Sin(3 * phase);
            voice[i] = (float)(0.4 * tone * (1 + 0.1 * tremble));
        }
        Voice.Mix(voice, Voice.Noise(note.Length, note.Pitch * 0.9, note.Pitch * 2.5, note.Length / 2, seed: 5), 0.05);
        return Voice.Shape(voice, 0.09, 0.2);
    }

    /// <summary>A frame drum struck with the palm.</summary>
    public static float[] Drum(double strength)
    {
        var voice = Voice.Ring(0.006, new(82, 0.8, 0.7), new(131, 0.22, 0.35), new(178, 0.1, 0.2));
        Voice.Mix(voice, Voice.Noise(0.06, 120, 700, 0.004, seed: 11), 0.25);
        return Voice.Scale(voice, strength);
    }

    /// <summary>A brush drawn over a drum skin.</summary>
    public static float[] Brush(double strength) => Voice.Scale(Voice.Noise(0.34, 1200, 5200, 0.07, seed: 13), 0.45 * strength);

    /// <summary>A shaker made of seeds.</summary>
    public static float[] Shaker(double strength) => Voice.Scale(Voice.Noise(0.11, 3600, 8200, 0.025, seed: 17), 0.3 * strength);

    /// <summary>Two tiles of bone and wood that touch.</summary>
    public static float[] Tile(double pitch, double strength = 1)
    {
        var voice = Voice.Ring(0.0015,
            new(pitch, 0.5, 0.13), new(pitch * 2.31, 0.22, 0.08), new(pitch * 3.87, 0.1, 0.04), new(pitch * 0.31, 0.45, 0.12));
        Voice.Mix(voice, Voice.Noise(0.012, 900, 4500, 0.001, seed: 19), 0.2);
        return Voice.Scale(voice, strength);
    }
}
