/*
 * Lists the sounds to be made and checked, each with the function that renders it and the loudness
 * it has to reach. The functions are only stored here; Program calls Make and then scales the
 * track by what Measure returns. Name becomes the file name, and the order of All is the order of
 * the report.
 */
namespace Sounds;

/// <summary>A sound file: how it is made, how loud it is to be, and its quality from 0 to 1.</summary>
sealed record Recording(string Name, Func<Track> Make, double Lufs, float Quality = 0.3f, bool IsMusic = false)
{
    /// <summary>Effects are measured where they are loudest, so what is heard most often is the softest.</summary>
    public static readonly Recording[] All =
    [
        new("button", Effects.Button, -26),
        new("tap", Effects.Tap, -25),
        new("coin", Effects.Coin, -25),
        new("purse", Effects.Purse, -25),
        new("progress", Effects.Progress, -25),
        new("gold", Effects.Gold, -23),
        new("undo", Effects.Undo, -22),
        new("hop", Effects.Hop, -23),
        new("transform", Effects.Transform, -22),
        new("train", Effects.Train, -22),
        new("lock", Effects.Lock, -21),
        new("shuffle", Effects.Shuffle, -22),
        new("match", Effects.Match, -21),
        new("magic-match", Effects.MagicMatch, -20),
        new("revive", Effects.Revive, -20),
        new("stamp", Effects.Stamp, -20),
        new("chest", Effects.Chest, -20),
        new("place", Effects.Place, -20),
        new("loss", Effects.Loss, -20),
        new("thunder", Effects.Thunder, -19),
        new("victory", Effects.Victory, -19),
        new("journey", Effects.Journey, -19),
        Layer("music-1a", Music.Harbour, -23),
        Layer("music-1b", Music.Mountains, -23),
        Layer("music-1c", Music.OldTown, -23),
        Layer("music-1d", Music.Islands, -23),
        Layer("music-2a", Music.Strings, -26),
        Layer("music-2b", Music.Wood, -26),
        Layer("music-2c", Music.Sails, -26),
        Layer("music-3a", Music.Wind, -28),
        Layer("music-3b", Music.Bells, -28),
        Layer("music-3c", Music.Steps, -28),
    ];

    /// <summary>
    /// Music gets quality 0.4 instead of 0.3, and the flag subjects it to the checks for equal
    /// length and quieter ends.
    /// </summary>
    static Recording Layer(string name, Func<Track> make, double lufs) => new(name, make, lufs, 0.4f, IsMusic: true);

    /// <summary>
    /// Serves both making and checking, so the two compare on the same scale: a gated average for
    /// music, the loudest 0.4 seconds for effects.
    /// </summary>
    public double Measure(Track track) => IsMusic ? Loudness.Whole(track) : Loudness.Loudest(track);
}
