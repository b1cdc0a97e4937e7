using System.Globalization;
using System.Text;
using Engine;

namespace Tiles;

/// <summary>Letters of tile types as run-length text: "2t1j" is two classic tiles and a teleporting one.</summary>
public static class RleConverter
{
    // Far above any real stack; a wrong count must not fill the memory.
    const int MaxLetters = 1000;

    public static string? ToRle(IEnumerable<char> letters)
    {
        var text = new StringBuilder();
        var (letter, count) = ('\0', 0);
        foreach (var next in letters)
        {
            if (next != letter && count > 0)
            {
                text.Append(CultureInfo.InvariantCulture, $"{count}{letter}");
                count = 0;
            }

            letter = next;
            count++;
        }

        return count == 0 ? null : text.Append(CultureInfo.InvariantCulture, $"{count}{letter}").ToString();
    }

    /// <summary>The letters, or null after reporting what is wrong with the text.</summary>
    public static char[]? FromRle(string? text)
    {
        if (string.IsNullOrEmpty(text)) return [];
        var runs = Parse(text);
        if (runs == null || runs.Sum(run => (long)run.Count) > MaxLetters) return null;
        return [.. runs.SelectMany(run => Enumerable.Repeat(run.Letter, run.Count))];
    }

    /// <summary>The runs of a text, or null after reporting what is wrong with it.</summary>
    public static List<(int Count, char Letter)>? Parse(string? rle)
    {
        if (rle == null || rle.Length < 2 || !char.IsAsciiDigit(rle[0])) return Fail("invalid RLE string");

        var runs = new List<(int, char)>();
        var start = 0;
        for (var i = 1; i < rle.Length; i++)
        {
            // A single letter at the very end, where a run would begin, is ignored.
            if (i == start) continue;
            if (char.IsAsciiDigit(rle[i]))
            {
                if (i == rle.Length - 1) return Fail("RLE ends with a digit (should be char)");
                continue;
            }

            if (!TileType.IsType(rle[i])) return Fail($"RLE contains unknown tile type ({rle[i]})");
            var digits = rle[start..i];
            if (!int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var count)) return Fail($"could not parse {digits} to int");
            runs.Add((count, rle[i]));
            start = i + 1;
        }

        return runs;
    }

    static List<(int, char)>? Fail(string problem)
    {
        Log.Error($"Level parsing error: {problem}");
        return null;
    }
}
