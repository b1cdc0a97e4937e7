namespace Sounds;

static class Score
{
    /// <summary>
    /// Reads music: "|" divides bars, blanks divide a bar into equal steps. In a step stands a note,
    /// a chord ("c4+e4"), "." to let the last note go on, or "-" for silence.
    /// </summary>
    public static List<Note> Read(string text, double bar)
    {
        var notes = new List<Note>();
        var bars = text.Split('|');
        var sounding = 0;
        for (var i = 0; i < bars.Length; i++)
        {
            var steps = bars[i].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            var length = bar / steps.Length;
            for (var j = 0; j < steps.Length; j++)
            {
                if (steps[j] == "-")
                {
                    sounding = 0;
                }
                else if (steps[j] == ".")
                {
                    for (var k = notes.Count - sounding; k < notes.Count; k++)
                        notes[k] = notes[k] with { Length = notes[k].Length + length };
                }
                else
                {
                    var names = steps[j].Split('+');
                    sounding = names.Length;
                    foreach (var name in names)
                        notes.Add(new(i * bar + j * length, length, Note.PitchOf(name), Accent(j, steps.Length)));
                }
            }
        }
        return notes;
    }

    /// <summary>The first beat is the strongest, then the middle of the bar, then the beats, then what lies between.</summary>
    static double Accent(int step, int steps) =>
        step == 0 ? 1 : step * 2 == steps ? 0.9 : step * 4 % steps == 0 ? 0.8 : 0.68;
}
