namespace Sounds;

/// <summary>Loudness as people hear it, by ITU-R BS.1770, in LUFS.</summary>
static class Loudness
{
    const int Step = Track.Rate / 10;

    /// <summary>The loudness of a whole piece. Its pauses do not count.</summary>
    public static double Whole(Track track)
    {
        var blocks = Blocks(track).Where(power => InLufs(power) > -70).ToList();
        if (blocks.Count == 0)
            return double.NegativeInfinity;
        var gate = InLufs(blocks.Average()) - 10;
        return InLufs(blocks.Where(power => InLufs(power) > gate).Average());
    }

    /// <summary>The loudest 0.4 seconds: what counts for a short sound.</summary>
    public static double Loudest(Track track) => InLufs(Blocks(track).Max());

    static double InLufs(double power) => -0.691 + 10 * Math.Log10(power);

    /// <summary>The power of every 0.4 seconds, one block each 0.1 seconds.</summary>
    static List<double> Blocks(Track track)
    {
        var steps = new double[(track.Samples + Step - 1) / Step + 3];
        foreach (var channel in track.Channels)
        {
            var heard = (float[])channel.Clone();
            Filter.HighShelf(1681.97, 4, 0.7072).Apply(heard);
            Filter.HighPass(38.135, 0.5003).Apply(heard);
            for (var i = 0; i < heard.Length; i++)
                steps[i / Step] += (double)heard[i] * heard[i] / (4 * Step);
        }
        return [.. Enumerable.Range(0, steps.Length - 3).Select(i => steps[i] + steps[i + 1] + steps[i + 2] + steps[i + 3])];
    }
}
