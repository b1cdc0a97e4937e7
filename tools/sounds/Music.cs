/*
 * Composes ten clips of sixteen bars, 48 seconds each, from text and a shared chord list. Ground
 * lays a melody over bass and pad, Arpeggio turns digit patterns into chord notes, and Pulse sets
 * percussion under a sparse tune. Every clip then passes through Finish, which changes the same
 * track and hands it back. Chords and Length are only read, and each call builds its own track, so
 * clips can be made in parallel.
 */
namespace Sounds;

/// <summary>
/// Three layers of music that play at once. Each picks its clips by itself, so all clips share length,
/// tempo, key and harmony, and any three of them fit. Every clip begins and ends in silence, like a breath
/// between two pages.
/// </summary>
static class Music
{
    const double Bar = 3;       // four beats at 80 a minute

    /// <summary>One chord a bar: the bass note, then three notes above it.</summary>
    static readonly string[] Chords =
    [
        "g2 d4 g4 b4", "f#2 d4 f#4 a4", "e2 d4 g4 b4", "c3 e4 g4 c5", "b2 d4 g4 b4", "c3 d4 e4 g4", "a2 c4 e4 g4", "d3 d4 f#4 a4",
        "e2 d4 g4 b4", "c3 e4 g4 c5", "g2 d4 g4 b4", "f#2 d4 f#4 a4", "c3 c4 e4 g4", "b2 d4 g4 b4", "d3 c4 f#4 a4", "g2 b3 d4 g4",
    ];

    /// <summary>
    /// Has to stay below Chords: static fields are set in textual order, and Chords would still be
    /// null here.
    /// </summary>
    static readonly double Length = Bar * Chords.Length;

    /// <summary>The melodies of the first layer, which is heard at all times.</summary>
    public static Track Harbour() => Ground(Instruments.Kalimba, """
        b4 . d5 . g5 . . . | f#5 . . d5 . . a4 . | g5 . e5 . b4 . . . | . . c5 . e5 . g5 .
        | d5 . . . b4 . d5 . | e5 . d5 . c5 . . . | c5 . . e5 . . g5 . | f#5 . . . . . d5 .
        | b5 . . g5 . . e5 . | g5 . e5 . . . c5 d5 | b4 . d5 . . . . . | . . a4 . d5 . f#5 .
        | g5 . . e5 . . c5 . | d5 . . b4 . . g4 . | a4 . c5 . d5 . f#5 . | g4+g5 . . . . . . .
        """);

    public static Track Mountains() => Ground(Instruments.Harp, """
        - - g4 . b4 . d5 . | a4 . . . . . . . | . . b4 . e5 . g5 . | e5 . . . . . d5 .
        | b4 . . d5 g5 . . . | . . e5 . d5 . c5 . | e5 . . . a4 . c5 . | d5 . . . . . . .
        | g5 . . . f#5 . e5 . | e5 . . . . . g4 . | b4 . d5 . . b4 . . | a4 . . . f#4 . . .
        | g4 . c5 . e5 . . . | d5 . . . b4 . . . | c5 . a4 . d5 . c5 . | g4+b4 . . . . . . .
        """);

    public static Track OldTown() => Ground(Instruments.Kalimba, """
        d5 . g5 . . d5 b4 . | d5 . f#5 . . . . . | b4 . e5 . . b4 g4 . | c5 . e5 . . . . .
        | g4+b4 . . d5 . . . . | g4+c5 . . e5 . . . . | a4+c5 . . g5 . e5 . . | a4+d5 . . . f#5 . . .
        | g5 . . b5 . . . g5 | e5 . . . . . c5 . | d5 . . g5 . . . d5 | a4 . . . . . d5 .
        | e5 . g5 . e5 . c5 . | b4 . d5 . b4 . . . | a4 . . c5 . . f#5 . | b4+g5 . . . . . . .
        """);

    public static Track Islands() => Ground(Instruments.Bell, """
        g5 . . . . . d5 . | . . . . a5 . f#5 . | g5 . . . . . b4 . | . . . . e5 . g5 .
        | b5 . . . . . g5 . | . . . . e5 . d5 . | c5 . . . e5 . g5 . | a5 . . . . . . .
        | b5 . . . . . e5 . | . . . . g5 . e5 . | d5 . . . . . b4 . | . . . . d5 . a4 .
        | c5 . . . g5 . e5 . | d5 . . . . . g5 . | a5 . . . f#5 . c5 . | b4+g5 . . . . . . .
        """);

    /// <summary>The second layer sets the chords in motion. The digits number the notes of the chord, from the bass up.</summary>
    public static Track Strings() => Finish(Arpeggio(Instruments.Harp, ["0 1 2 3 4 3 2 1", "0 1 2 3 5 3 2 ."], 0.16));

    public static Track Wood() => Finish(Arpeggio(Instruments.Marimba,
        ["1 . . 2 . . 3 . . 2 . . 1 . 2 .", "0 . . 2 . . 3 . . 4 . . 3 . . ."], -0.2));

    public static Track Sails() => Finish(Arpeggio(Instruments.Harp, ["0 . 3 4 . 3 5 .", "1 . 3 . 4 . 2 ."], 0.2));

    /// <summary>The third layer brings a pulse, and a voice from afar.</summary>
    public static Track Wind()
    {
        var track = Pulse("x.......x.x.....", "....x.......x...", "..x...x...x...x.");
        // The first line has no leading bar sign, since that would add an empty bar and shift the
        // tune by three seconds. The flute uses note lengths, so the dots here really hold the
        // tone.
        track.Play(Score.Read("""
            - | - - a4 . | b4 . . . | - | d5 . b4 . | e5 . . d5 | c5 . . . | a4 . . -
            | - | g4 . c5 . | d5 . b4 . | a4 . . - | g4 . c5 . | b4 . d5 . | c5 . a4 . | g4 . - -
            """, Bar), Instruments.Flute, 0.15, pan: 0.25);
        return Finish(track);
    }

    public static Track Bells()
    {
        var track = Pulse("x.....x.x.......", "....x.......x..x", "x.x.x.x.x.x.x.x.");
        track.Play(Score.Read("""
            - - - - - - d6 b5 | - | - - - - - - g5 b5 | - | - - - - g5 . d6 . | - | - - - - e5 g5 c6 . | -
            | - - - - - - b5 g5 | - | - - - - d6 . b5 . | - | - - - - g5 . e6 . | - | - - - - c6 a5 f#5 . | -
            """, Bar), Instruments.Bell, 0.24, pan: -0.2);
        return Finish(track);
    }

    public static Track Steps()
    {
        var track = Pulse("x.........x.....", "....x...........", "....x.x.....x.x.");
        track.Play(Score.Read("""
            - - - g4 . d4 . - | - | - - - b3 . e4 . - | - | - - - d4 . g4 . - | - | - - - c4 . e4 . - | -
            | - - - e4 . b3 . - | - | - - - d4 . b3 . - | - | - - - e4 . g4 . - | - | - - - f#4 . a4 . - | -
            """, Bar), Instruments.Marimba, 0.3, pan: 0.2);
        return Finish(track);
    }

    /// <summary>
    /// Kalimba, Harp and Bell take only pitch and strength from a note, so the dots in these
    /// melodies just space the notes and do not lengthen them.
    /// </summary>
    static Track Ground(Func<Note, float[]> instrument, string melody)
    {
        var track = new Track(Length);
        track.Play(Score.Read(melody, Bar), instrument, 0.34);
        // Cuts each chord at its first blank, which gives g2|f#2|e2 and so on: one bass note for
        // each bar, three seconds long.
        track.Play(Score.Read(string.Join('|', Chords.Select(chord => chord[..chord.IndexOf(' ')])), Bar), Instruments.Bass, 0.24, width: 0);
        track.Play(Chords.SelectMany((_, bar) => Hold(bar)), Instruments.Pad, 0.12, width: 1.2);
        return Finish(track);

        // The last chord is let go early, to fade away within the clip.
        static IEnumerable<Note> Hold(int bar) => Chord(bar)
            .Select((pitch, i) => new Note(bar * Bar, bar < Chords.Length - 1 ? Bar : Bar / 2, i == 0 ? 2 * pitch : pitch, 1));
    }

    static Track Arpeggio(Func<Note, float[]> instrument, string[] patterns, double pan)
    {
        var notes = new List<Note>();
        for (var bar = 0; bar < Chords.Length - 1; bar++)
        {
            var chord = Chord(bar);
            // Patterns take turns by bar. Their steps need exactly one blank between them: two
            // would give an empty step, on which reading the digit fails.
            var steps = patterns[bar % patterns.Length].Split(' ');
            for (var i = 0; i < steps.Length; i++)
            {
                if (steps[i] == ".")
                    continue;
                var number = steps[i][0] - '0';
                // Digit 0 is the bass an octave up, 1 to 3 are the notes above it, and 4 to 6 the
                // same three an octave higher. In g2 d4 g4 b4, digit 4 gives (4 - 1) % 3 = 0, so
                // d4 doubled, which is d5.
                var pitch = number == 0 ? chord[0] * 2 : chord[1 + (number - 1) % 3] * (number > 3 ? 2 : 1);
                // The cast keeps the fraction: step 4 of 8 in bar 2 begins at 3 * (2 + 0.5) = 7.5
                // seconds.
                notes.Add(new(Bar * (bar + (double)i / steps.Length), Bar, pitch, i == 0 ? 1 : 0.75));
            }
        }
        // The last chord is rolled and left to ring.
        notes.AddRange(Chord(Chords.Length - 1).Select((pitch, i) => new Note(Length - Bar + 0.07 * i, Bar, pitch, 0.55)));
        var track = new Track(Length);
        track.Play(notes, instrument, 0.3, pan);
        return track;
    }

    /// <summary>One character for each sixteenth of a bar.</summary>
    static Track Pulse(string drum, string brush, string shaker)
    {
        var track = new Track(Length);
        // The fixed seed gives the same small irregularities on each run. Both numbers are drawn
        // for each step before the patterns are looked at, so editing one pattern leaves the
        // timing and strength of the other strokes as they were.
        var hand = new Random(23);
        // Leaves out the last bar, which gets a single stroke below. A pattern shorter than
        // sixteen characters would fail on the index.
        for (var i = 0; i < (Chords.Length - 1) * 16; i++)
        {
            var time = i * Bar / 16 + 0.008 * hand.NextDouble();
            // The first and third beats get 0.85 to 1.15, the other steps 0.595 to 0.805.
            var strength = (i % 8 == 0 ? 1 : 0.7) * (0.85 + 0.3 * hand.NextDouble());
            if (drum[i % 16] == 'x')
                track.Add(Instruments.Drum(strength), time, 0.3);
            if (brush[i % 16] == 'x')
                track.Add(Instruments.Brush(strength), time, 0.34, pan: 0.3);
            if (shaker[i % 16] == 'x')
                track.Add(Instruments.Shaker(strength), time, 0.3, pan: -0.4);
        }
        track.Add(Instruments.Drum(0.8), Length - Bar, 0.3);
        return track;
    }

    static double[] Chord(int bar) => [.. Chords[bar].Split(' ').Select(Note.PitchOf)];

    static Track Finish(Track track)
    {
        // The room comes first so that the filters and the fade reach its echoes too. These take
        // 1.9 seconds to fall by 60 dB and could otherwise still sound at the end, where the check
        // wants music below -70 dB.
        Room.Add(track, 0.1, 1.9);
        track.Apply(Filter.HighPass(45));
        track.Apply(Filter.HighShelf(1600, 4));
        track.Apply(Filter.LowPass(9000));
        track.FadeOut(0.9);
        return track;
    }
}
