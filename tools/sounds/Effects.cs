/*
 * Composes the game's short sounds in code. Each method starts a new Track, lays knocks, noise,
 * rings and played scores over one another, and hands it to Finish, which adds the room, filters
 * and fades. No state is shared, so the sounds can be made in any order. Fixed seeds stand for the
 * random parts. Scores that must meet have the same number of steps and the same length argument,
 * so changing one alone would pull them apart.
 */
namespace Sounds;

/// <summary>The short sounds. Their notes are of the music's key, so they blend into it.</summary>
static class Effects
{
    public static Track Tap()
    {
        var track = new Track(0.3);
        track.Add(Instruments.Tile(640), 0, 0.6);
        // Far quieter than the knock, so it only lends it a pitch of the key.
        track.Play(Score.Read("d5", 0.2), Instruments.Marimba, 0.16);
        return Finish(track, 0.03, 0.1);
    }

    public static Track Button()
    {
        var track = new Track(0.25);
        track.Add(Instruments.Tile(420), 0, 0.5);
        track.Add(Voice.Noise(0.05, 500, 2600, 0.008, seed: 2), 0.004, 0.12);
        return Finish(track, 0.02, 0.1);
    }

    public static Track Match()
    {
        var track = new Track(1.3);
        track.Add(Instruments.Tile(760), 0, 0.35);
        track.Play(Score.Read("g5 b5 d6 . . . . .", 0.6), Instruments.Kalimba, 0.5);
        // Eight steps like the kalimba's, so the bell's g6 meets its third note, d6.
        track.Play(Score.Read("- - g6 . . . . .", 0.6), Instruments.Bell, 0.14);
        return Finish(track, 0.1, 0.5);
    }

    public static Track Revive()
    {
        var track = new Track(2.2);
        track.Play(Score.Read("g3+d4+g4+b4", 1), Instruments.Pad, 0.25, width: 1);
        track.Play(Score.Read("g4 b4 d5 g5 b5 d6 . .", 0.9), Instruments.Harp, 0.42);
        // The bell takes the seventh step, right after the harp's d6, and so carries the rising
        // chord on to g6.
        track.Play(Score.Read("- - - - - - g6 .", 0.9), Instruments.Bell, 0.16);
        return Finish(track, 0.14, 0.8);
    }

    /// <summary>Two steps back, with a sheet of paper that turns.</summary>
    public static Track Undo()
    {
        var track = new Track(0.8);
        track.Add(Voice.Noise(0.22, 700, 4200, 0.15, seed: 29), 0, 0.3, pan: -0.2);
        // The second note is lower than the first, which suits a step back.
        track.Play(Score.Read("- - d5 . a4 . . .", 0.5), Instruments.Marimba, 0.55);
        return Finish(track, 0.07, 0.3);
    }

    public static Track MagicMatch()
    {
        var track = new Track(2);
        track.Add(Voice.Noise(0.7, 2500, 7000, 0.45, seed: 31), 0, 0.07);
        // Eleven rising notes of the pentatonic scale on g. It has no semitones, so notes that
        // ring into each other do not clash.
        track.Play(Score.Read("d5 e5 g5 a5 b5 d6 e6 g6 a6 b6 d7 . . . . .", 1), Instruments.Bell, 0.2, width: 0.5);
        track.Play(Score.Read("- - - - - g4+d5 . . . g5+b5 . .", 0.9), Instruments.Kalimba, 0.4);
        return Finish(track, 0.15, 0.7);
    }

    /// <summary>A handful of tiles stirred on a table.</summary>
    public static Track Shuffle()
    {
        var track = new Track(1.1);
        // The fixed seed gives the same stir at each run. A round draws four numbers, for time,
        // strength, pitch and pan, so a draw added or moved changes all that follow.
        var hand = new Random(37);
        for (var i = 0; i < 22; i++)
        {
            // Knocks start about 0.034 apart with up to 0.02 of jitter, so they stay in order and
            // the last starts before 0.74.
            var time = 0.75 * i / 22 + 0.02 * hand.NextDouble();
            // Swells and fades like half a sine: about 0.25 at both ends and nearly 1 in the
            // middle, then scaled by a random 0.6 to 1. The shift by 2 keeps the first and last
            // knocks from being silent.
            var strength = Math.Sin(Math.PI * (i + 2) / 25) * (0.6 + 0.4 * hand.NextDouble());
            track.Add(Instruments.Tile(480 + 420 * hand.NextDouble(), strength), time, 0.42, pan: 1.2 * hand.NextDouble() - 0.6);
        }
        track.Add(Voice.Noise(0.8, 600, 3200, 0.35, seed: 41), 0, 0.14);
        return Finish(track, 0.06, 0.25);
    }

    public static Track Victory()
    {
        var track = new Track(4.2);
        track.Play(Score.Read("- - - - g3+b3+d4+g4 . . . . . . .", 2.7), Instruments.Pad, 0.22, width: 1);
        // This score, the harp's and the bell's have 16 steps each. On the eleventh the melody
        // reaches g6, the harp returns to the g chord and the bell enters.
        track.Play(Score.Read("d5 . g5 b5 . g5 b5 d6 . . g6 . . . . .", 2.4), Instruments.Kalimba, 0.46);
        track.Play(Score.Read("g3+d4 . . . c4+e4 . . . d4+a4 . g3+d4+b4 . . . . .", 2.4), Instruments.Harp, 0.34);
        track.Play(Score.Read("- - - - - - - - - - d6 g6 b6 . . .", 2.4), Instruments.Bell, 0.13);
        return Finish(track, 0.14, 1.4);
    }

    /// <summary>For the film of a journey: three stops, then the arrival.</summary>
    public static Track Journey()
    {
        var track = new Track(8);
        // Four bars of eight steps, on the chords of g, c, d and g again: three stops and the way
        // home. The three scores must keep the same bars.
        track.Play(Score.Read("g3+d4 . . . . . . . | c4+e4 . . . . . . . | d4+a4 . . . . . . . | g3+b3+d4+g4 . . . . . . .", 1.9), Instruments.Pad, 0.2, width: 1);
        track.Play(Score.Read("d5 g5 b5 . d6 . b5 . | e5 g5 c6 . e6 . c6 . | f#5 a5 d6 . f#6 . d6 . | g5 b5 d6 g6 . . . .", 1.9), Instruments.Kalimba, 0.46);
        // Doubles the kalimba's highest note in each bar: on the fifth step at the stops, on the
        // fourth at the arrival.
        track.Play(Score.Read("- - - - d6 . . . | - - - - e6 . . . | - - - - f#6 . . . | - - - g6+b6 . . . .", 1.9), Instruments.Bell, 0.13);
        return Finish(track, 0.14, 1.2);
    }

    /// <summary>A sigh, not a punishment: the next try is one tap away.</summary>
    public static Track Loss()
    {
        var track = new Track(3);
        track.Play(Score.Read("e4+g4+b4 . . . c4+e4+g4 . . .", 2), Instruments.Pad, 0.2, width: 1);
        // The melody only falls, from b4 to d4, over a chord of e minor and then one of c major.
        track.Play(Score.Read("b4 . g4 . e4 . d4 . . .", 1.9), Instruments.Marimba, 0.5);
        // Enters on the seventh step, together with the last note of the marimba.
        track.Play(Score.Read("- - - - - - g3+e4 . . .", 1.9), Instruments.Harp, 0.3);
        return Finish(track, 0.13, 1);
    }

    /// <summary>The latch, the lid, and what shines inside.</summary>
    public static Track Chest()
    {
        var track = new Track(2.4);
        track.Add(Instruments.Tile(310), 0, 0.6);
        track.Add(Instruments.Tile(240), 0.09, 0.7);
        track.Add(Voice.Noise(0.3, 250, 1300, 0.12, seed: 43), 0.1, 0.3);
        track.Play(Score.Read("- - - g5 b5 d6 g6 b6 . . . .", 1.1), Instruments.Bell, 0.24, width: 0.5);
        // Twelve steps like the bell's, so that chord and run both begin on the fourth, after the
        // latch and the lid.
        track.Play(Score.Read("- - - g4+b4+d5 . . . . . . . .", 1.1), Instruments.Harp, 0.3);
        return Finish(track, 0.14, 0.8);
    }

    public static Track Coin()
    {
        var track = new Track(0.6);
        // The first two partials lie about half a percent apart, so they beat against each other
        // and shimmer.
        track.Add(Voice.Ring(0.002, new(2349, 0.4, 0.4), new(2361, 0.15, 0.35), new(4720, 0.07, 0.12)), 0, 0.5);
        track.Add(Voice.Ring(0.002, new(3136, 0.3, 0.5), new(3150, 0.1, 0.4), new(6900, 0.03, 0.1)), 0.055, 0.4);
        return Finish(track, 0.06, 0.25);
    }

    /// <summary>The coins fall back, and a purse snaps shut over them.</summary>
    public static Track Purse()
    {
        var track = new Track(0.5);
        // The two rings of Coin in reverse order, with smaller last numbers and without their
        // third partial.
        track.Add(Voice.Ring(0.002, new(3136, 0.25, 0.2), new(3150, 0.08, 0.16)), 0, 0.3);
        track.Add(Voice.Ring(0.002, new(2349, 0.3, 0.24), new(2361, 0.1, 0.2)), 0.05, 0.35);
        track.Add(Instruments.Tile(300), 0.11, 0.5);
        return Finish(track, 0.05, 0.2);
    }

    /// <summary>Rubber on paper on a table.</summary>
    public static Track Stamp()
    {
        var track = new Track(0.7);
        // Two low knocks only 0.006 apart, which merge into one heavy blow.
        track.Add(Instruments.Tile(210), 0.004, 0.7);
        track.Add(Instruments.Tile(150), 0.01, 0.6);
        track.Add(Voice.Noise(0.09, 250, 1800, 0.01, seed: 71), 0.004, 0.45);
        return Finish(track, 0.05, 0.4);
    }

    /// <summary>A bar fills up.</summary>
    public static Track Progress()
    {
        var track = new Track(1.1);
        track.Add(Voice.Noise(0.5, 1800, 6000, 0.3, seed: 73), 0, 0.05);
        track.Play(Score.Read("g5 a5 b5 d6 . . . .", 0.8), Instruments.Marimba, 0.4, width: 0.4);
        // The bell strikes on the fourth step, with the marimba's last note, as the bar is full.
        track.Play(Score.Read("- - - g6 . . . .", 0.8), Instruments.Bell, 0.12);
        return Finish(track, 0.08, 0.4);
    }

    /// <summary>A crack close by, and the rumble that rolls away.</summary>
    public static Track Thunder()
    {
        var track = new Track(1.9);
        track.Add(Voice.Noise(0.16, 900, 7000, 0.004, seed: 53), 0, 0.5);
        track.Add(Voice.Noise(0.12, 500, 4200, 0.006, seed: 59), 0.07, 0.35, pan: 0.3);
        // The narrow low bands make the rumble; the two sounds before it reach up to 7000 and 4200
        // for the crack.
        track.Add(Voice.Noise(1.3, 60, 260, 0.03, seed: 61), 0.04, 2.2);
        track.Add(Voice.Noise(1.1, 80, 420, 0.25, seed: 67), 0.3, 0.9, pan: -0.4);
        return Finish(track, 0.2, 0.9);
    }

    /// <summary>The bolt snaps, and the pieces of the lock fall.</summary>
    public static Track Lock()
    {
        var track = new Track(0.9);
        track.Add(Instruments.Tile(940), 0.004, 0.5);
        track.Add(Voice.Ring(0.002, new(1870, 0.3, 0.22), new(2790, 0.16, 0.16), new(4410, 0.05, 0.08)), 0.01, 0.4);
        // The two later knocks are panned to opposite sides, as pieces that fall apart.
        track.Add(Instruments.Tile(560), 0.21, 0.35, pan: -0.4);
        track.Add(Instruments.Tile(470), 0.3, 0.3, pan: 0.4);
        return Finish(track, 0.07, 0.3);
    }

    /// <summary>The clouds before a new place drift apart.</summary>
    public static Track Place()
    {
        var track = new Track(2.8);
        track.Add(Voice.Noise(1.3, 500, 3000, 0.6, seed: 79), 0, 0.16);
        track.Play(Score.Read("- g3+b3+d4 . . . . . . . .", 1.9), Instruments.Pad, 0.22, width: 1);
        track.Play(Score.Read("- - d5 g5 a5 b5 d6 . . .", 1.6), Instruments.Harp, 0.42);
        // Joins on the seventh step, with the harp's top note d6, and climbs on to b6.
        track.Play(Score.Read("- - - - - - g6 b6 . .", 1.6), Instruments.Bell, 0.15);
        return Finish(track, 0.14, 0.9);
    }

    /// <summary>Three puffs of steam and a friendly whistle.</summary>
    public static Track Train()
    {
        var track = new Track(1.6);
        for (var i = 0; i < 3; i++)
            track.Add(Voice.Noise(0.16, 260, 2200, 0.02, seed: 83 + i), 0.17 * i, 0.5 - 0.08 * i, pan: 0.3 * (i - 1));
        track.Play(Score.Read("- - - b5+d6 . b5+d6 . . . .", 1.1), Instruments.Flute, 0.24);
        return Finish(track, 0.1, 0.5);
    }

    /// <summary>A golden tile joins the others.</summary>
    public static Track Gold()
    {
        var track = new Track(1);
        track.Add(Instruments.Tile(880), 0, 0.3);
        track.Play(Score.Read("d6 g6 b6 . . . . .", 0.45), Instruments.Bell, 0.3);
        // An octave below the bell's g6, so it grounds the run without adding a new note.
        track.Play(Score.Read("g5 . . . . . . .", 0.45), Instruments.Kalimba, 0.3);
        return Finish(track, 0.1, 0.4);
    }

    /// <summary>A seed falls, and something else grows out of it.</summary>
    public static Track Transform()
    {
        var track = new Track(1.3);
        track.Add(Voice.Noise(0.4, 900, 5200, 0.3, seed: 89), 0, 0.12);
        track.Add(Instruments.Tile(520), 0.4, 0.4);
        track.Play(Score.Read("- - - - g5 b5 d6 . . . . .", 0.75), Instruments.Marimba, 0.4, width: 0.4);
        // Meets the marimba's last note, d6, on the seventh of twelve steps.
        track.Play(Score.Read("- - - - - - g6 . . . . .", 0.75), Instruments.Bell, 0.12);
        return Finish(track, 0.09, 0.5);
    }

    /// <summary>From one place to another in two soft steps.</summary>
    public static Track Hop()
    {
        var track = new Track(1.1);
        track.Add(Voice.Noise(0.45, 800, 3600, 0.2, seed: 97), 0.05, 0.14);
        // Two notes a fifth apart, g4 and d5, for the two steps; the knock at 0.78 is the landing.
        track.Play(Score.Read("g4 . d5 . - - . . . .", 0.55), Instruments.Marimba, 0.4);
        track.Add(Instruments.Tile(560), 0.78, 0.4);
        return Finish(track, 0.06, 0.25);
    }

    /// <summary>
    /// Works on the given track itself and returns it for chaining. The room comes before the
    /// filters and the fade, so that its echo is filtered and dies away with the rest. The amount
    /// of room runs from 0.02 for Button to 0.2 for Thunder.
    /// </summary>
    static Track Finish(Track track, double room, double fade)
    {
        Room.Add(track, room, 1.1);
        track.Apply(Filter.HighPass(60));
        track.Apply(Filter.LowPass(10000));
        track.FadeOut(fade);
        return track;
    }
}
