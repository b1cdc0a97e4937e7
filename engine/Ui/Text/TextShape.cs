/*
 * Turns a text into glyphs with HarfBuzz. Set first splits the text into styled parts, then finds
 * the direction of the whole text, and only then shapes, since every later step reads both.
 * ShapePart cuts each part into runs of one typeface and one direction, and ShapeRun appends the
 * glyphs of a run to the list. Each glyph keeps its character index and its part, which lead back
 * to the text and its style.
 */
using System.Text;

namespace Engine;

/// <summary>A text as glyphs in reading order. It knows nothing of sizes and lines yet.</summary>
sealed class TextShape
{
    readonly List<TextPart> parts = [];
    readonly List<Glyph> glyphs = [];
    /// <summary>
    /// Made for the first run and used again for each one after it, so it must be cleared before
    /// filling.
    /// </summary>
    HarfBuzzSharp.Buffer? buffer;

    public IReadOnlyList<Glyph> Glyphs => glyphs;

    public bool IsRightToLeft { get; private set; }

    /// <summary>Behind the last character.</summary>
    public int End => parts is [.., var last] ? last.End : 0;

    public TextStyle StyleOf(Glyph glyph) => parts[glyph.Part].Style;

    /// <param name="isPlain">Tags are shown as they stand.</param>
    public void Set(string text, Font font, bool isPlain = false)
    {
        parts.Clear();
        glyphs.Clear();
        if (isPlain) parts.Add(new(0, text.Length, default));
        else Markup.Read(text, parts);
        // Needs the parts, because the letters inside tags must not count.
        IsRightToLeft = StartsRightToLeft(text);

        for (var part = 0; part < parts.Count; part++)
        {
            var face = Typefaces.Of(parts[part].Style.IsBold ? Font.ExtraBold : font);
            ShapePart(text, part, face);
        }
    }

    void ShapePart(string text, int part, Typeface own)
    {
        var end = parts[part].End;
        var (face, isReversed) = (own, IsRightToLeft);
        var start = parts[part].Start;
        int length;
        for (var i = start; i < end; i += length)
        {
            // A broken surrogate counts as one character, so the loop always moves on.
            length = Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var used) == System.Buffers.OperationStatus.Done ? used : 1;
            // Control characters end the run and are not shaped. A line break leaves a glyph
            // without a face, by which the lines find the end of a paragraph.
            if (Rune.IsControl(rune))
            {
                ShapeRun(text, start, i, part, face, isReversed);
                if (rune.Value == '\n') glyphs.Add(new(null, 0, i, part, 0, default, true, true, IsRightToLeft));
                start = i + 1;
                continue;
            }

            // The part's own face comes first. A fallback face already in use is kept while it has
            // the character, which avoids needless cuts in the run.
            var nextFace = own.Has(rune) || Rune.IsWhiteSpace(rune) || Rune.GetUnicodeCategory(rune) is System.Globalization.UnicodeCategory.Format
                ? own
                : face != own && face.Has(rune) ? face : Typefaces.For(rune) ?? own;
            var nextIsReversed = DirectionAt(text, i, end, rune, isReversed);
            // A run goes on while face and direction stay the same; otherwise it is shaped up to
            // here and a new one starts at this character.
            if (nextFace == face && nextIsReversed == isReversed) continue;
            ShapeRun(text, start, i, part, face, isReversed);
            (start, face, isReversed) = (i, nextFace, nextIsReversed);
        }

        ShapeRun(text, start, end, part, face, isReversed);
    }

    /// <summary>Spaces and signs belong to the text before them when the text behind them runs the same way.</summary>
    bool DirectionAt(string text, int index, int end, Rune rune, bool before)
    {
        if (Scripts.IsStrong(rune)) return Scripts.IsRightToLeft(rune);
        // Digits run from left to right, even within text from right to left.
        if (Rune.IsDigit(rune)) return false;
        if (before == IsRightToLeft) return before;
        // Reached only within a run against the text's direction. In a text from left to right, a
        // space between two Hebrew words stays with them, but one before a Latin word or the end
        // of the part takes the text's direction.
        foreach (var next in text.AsSpan(index, end - index).EnumerateRunes())
        {
            if (Scripts.IsStrong(next)) return Scripts.IsRightToLeft(next) == before ? before : IsRightToLeft;
        }

        return IsRightToLeft;
    }

    void ShapeRun(string text, int start, int end, int part, Typeface face, bool isReversed)
    {
        if (start >= end) return;
        buffer ??= new();
        buffer.ClearContents();
        buffer.AddUtf16(text.AsSpan(start, end - start));
        buffer.GuessSegmentProperties();
        // Has to follow the guess, which sets a direction too.
        buffer.Direction = isReversed ? HarfBuzzSharp.Direction.RightToLeft : HarfBuzzSharp.Direction.LeftToRight;
        face.Shape(buffer);

        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var fixedWidth = parts[part].Style.FixedWidth;
        for (var i = 0; i < infos.Length; i++)
        {
            // Runs from right to left come out as they are seen; the list keeps the order of reading.
            var at = isReversed ? infos.Length - 1 - i : i;
            // Clusters count from the start of the run, and the glyph needs an index into the
            // whole text.
            var index = start + (int)infos[at].Cluster;
            var advance = face.Length(places[at].XAdvance);
            var x = face.Length(places[at].XOffset);
            // Centres the glyph in its fixed cell: an advance of 0.5 in a width of 0.6 moves it by
            // 0.05. Glyphs without an advance, such as combining marks, stay as they are.
            if (fixedWidth is { } width && advance > 0) (advance, x) = (width, x + (width - advance) / 2);
            Rune.DecodeFromUtf16(text.AsSpan(index), out var rune, out _);
            // A no-break space is not treated as a space, so no line may end after it.
            var isSpace = Rune.IsWhiteSpace(rune) && rune.Value != 0xA0;
            glyphs.Add(new(face, infos[at].Codepoint, index, part, advance, new(x, face.Length(places[at].YOffset)),
                isSpace, isSpace || rune.Value == '-' || Scripts.BreaksAnywhere(rune), isReversed));
        }
    }

    /// <summary>
    /// The first character with a direction of its own decides for the whole text; without one it
    /// runs from left to right.
    /// </summary>
    bool StartsRightToLeft(string text)
    {
        foreach (var part in parts)
        {
            foreach (var rune in text.AsSpan(part.Start, part.End - part.Start).EnumerateRunes())
            {
                if (Scripts.IsStrong(rune)) return Scripts.IsRightToLeft(rune);
            }
        }

        return false;
    }
}
