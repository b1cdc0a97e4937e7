namespace Sounds;

/// <summary>A room that answers with many soft echoes: eight delay lines that feed each other.</summary>
static class Room
{
    static readonly int[] Lines = [1423, 1637, 1879, 2089, 2311, 2549, 2797, 3049];
    static readonly int[] Diffusers = [151, 229, 347, 521];

    /// <summary>Adds the answer of a room in which sound takes so many seconds to fall by 60 dB.</summary>
    public static void Add(Track track, double amount, double seconds)
    {
        var input = new float[track.Samples];
        for (var i = 0; i < input.Length; i++)
            input[i] = 0.5f * (track.Channels[0][i] + track.Channels[1][i]);
        Filter.HighPass(180).Apply(input);
        foreach (var length in Diffusers)
            Diffuse(input, length);

        var lines = Array.ConvertAll(Lines, length => new float[length]);
        var gains = Array.ConvertAll(Lines, length => (float)Math.Pow(10, -3.0 * length / Track.Rate / seconds));
        var damped = new float[Lines.Length];
        for (var i = 0; i < input.Length; i++)
        {
            float sum = 0, left = 0, right = 0;
            for (var line = 0; line < lines.Length; line++)
            {
                // High tones die sooner, as they do in a room with curtains and books.
                damped[line] += 0.55f * (lines[line][i % Lines[line]] * gains[line] - damped[line]);
                sum += damped[line];
                left += (line & 1) == 0 ? damped[line] : -damped[line];
                right += (line & 2) == 0 ? damped[line] : -damped[line];
            }
            for (var line = 0; line < lines.Length; line++)
                lines[line][i % Lines[line]] = input[i] + damped[line] - sum * 2 / lines.Length;
            track.Channels[0][i] += (float)amount * left;
            track.Channels[1][i] += (float)amount * right;
        }
    }

    /// <summary>Smears a click into a short burst without changing its colour.</summary>
    static void Diffuse(float[] samples, int length)
    {
        var line = new float[length];
        for (var i = 0; i < samples.Length; i++)
        {
            var old = line[i % length];
            var fresh = samples[i] + 0.6f * old;
            line[i % length] = fresh;
            samples[i] = old - 0.6f * fresh;
        }
    }
}
