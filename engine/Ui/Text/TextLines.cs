using System.Numerics;

namespace Engine;

/// <summary>A shaped text in lines that fit an area.</summary>
sealed class TextLines(TextShape shape)
{
    readonly List<TextLine> lines = [];
    readonly List<PlacedGlyph> placed = [];
    readonly List<Vector2> starts = [];     // of the lines, on their baselines
    bool breaksWord;        // one was longer than its line

    /// <summary>Filled by <see cref="Place"/>.</summary>
    public IReadOnlyList<PlacedGlyph> Placed => placed;

    /// <summary>The size of the letters that the text got.</summary>
    public float Size { get; private set; }

    /// <summary>The widest line, in parts of that size.</summary>
    public float Width { get; private set; }

    /// <summary>How large the text is when nothing but a width holds it.</summary>
    public Vector2 Measure(float size, float width, float lineHeight)
    {
        Break(width / size);
        return new Vector2(Width, lines.Count * lineHeight) * size;
    }

    /// <summary>Takes the largest size between the two at which the text fits the area.</summary>
    public void Fit(float size, float minSize, Vector2 area, bool wraps, float lineHeight)
    {
        if (Fits(size) || minSize >= size) return;
        var (low, high) = (minSize, size);
        for (var step = 0; step < 7; step++)
        {
            var middle = (low + high) / 2;
            if (Fits(middle)) low = middle;
            else high = middle;
        }

        Fits(low);

        bool Fits(float at)
        {
            Size = at;
            Break(wraps ? area.X / at : float.PositiveInfinity);

            // The last line needs no room below its letters' own height.
            var height = ((lines.Count - 1) * lineHeight + 1) * at;
            return !breaksWord && Width * at <= area.X + 0.01f && height <= area.Y + 0.01f;
        }
    }

    /// <summary>Makes the lines of each paragraph as narrow as their number allows, so that no single word is left for the last one.</summary>
    public void Balance(float width)
    {
        if (breaksWord) return;
        lines.Clear();
        Width = 0;
        for (var start = 0; start <= shape.Glyphs.Count;)
        {
            var (first, end) = (lines.Count, EndOfParagraph(start));
            BreakParagraph(start, end, width / Size);
            var (count, low, high) = (lines.Count - first, 0f, width / Size);
            for (var step = 0; count > 1 && step < 8; step++)
            {
                var middle = (low + high) / 2;
                if (TakesLines(middle) == count && !breaksWord) high = middle;
                else low = middle;
            }

            if (count > 1) TakesLines(high);
            start = end + 1;

            int TakesLines(float width)
            {
                lines.RemoveRange(first, lines.Count - first);
                breaksWord = false;
                BreakParagraph(start, end, width);
                return lines.Count - first;
            }
        }

        Width = lines.Max(line => line.Width);
    }

    public float HeightIn(Typeface face) => lines.Count * face.LineHeight * Size;

    /// <summary>Gives every glyph its place in the area, line by line as they are seen.</summary>
    public void Place(Rect area, Vector2 align, Typeface face)
    {
        placed.Clear();
        starts.Clear();
        var height = HeightIn(face);
        var baseline = area.Y + (area.Height - height) * align.Y + height - face.Ascent * Size;
        foreach (var line in lines)
        {
            var x = area.X + (area.Width - line.Width * Size) * align.X;
            starts.Add(new(x, baseline));
            if (shape.IsRightToLeft) PlaceFromRight(line, x + line.Width * Size, baseline);
            else PlaceFromLeft(line, x, baseline);
            baseline -= face.LineHeight * Size;
        }
    }

    /// <summary>The place before a character of the text. One after a line break stands on the next line.</summary>
    public Vector2 CaretAt(int index)
    {
        var (line, first) = (0, 0);
        for (; line + 1 < lines.Count && IndexOf(lines[line + 1].Start) <= index; line++) first += lines[line].End - lines[line].Start;
        var end = first + lines[line].End - lines[line].Start;
        for (var i = first; i < end; i++)
        {
            if (placed[i].Glyph.Index >= index) return placed[i].Position;
        }

        if (end == first) return starts[line];
        var (last, place) = placed[end - 1];
        return place + new Vector2(last.Advance * Size, 0);
    }

    /// <summary>The character before which a caret is the nearest to a place.</summary>
    public int IndexAt(Vector2 position, Typeface face)
    {
        var line = 0;
        while (line + 1 < lines.Count && position.Y < starts[line].Y - face.Descent * Size) line++;
        var (start, end, _) = lines[line];
        // Behind the last letter too, unless the text runs on from there into the next line.
        var isWholeEnd = end == shape.Glyphs.Count || shape.Glyphs[end].Face == null;
        return Enumerable.Range(start, end - start + (isWholeEnd ? 1 : 0)).Select(IndexOf).MinBy(index => MathF.Abs(CaretAt(index).X - position.X));
    }

    void PlaceFromLeft(TextLine line, float x, float baseline)
    {
        for (var i = line.Start; i < line.End;)
        {
            var end = RunEnd(i, line.End);
            var width = WidthOf(i, end);
            PlaceRun(i, end, x, baseline);
            x += width;
            i = end;
        }
    }

    void PlaceFromRight(TextLine line, float x, float baseline)
    {
        for (var i = line.Start; i < line.End;)
        {
            var end = RunEnd(i, line.End);
            x -= WidthOf(i, end);
            PlaceRun(i, end, x, baseline);
            i = end;
        }
    }

    /// <summary>Glyphs of one direction, the leftmost at <paramref name="x"/>.</summary>
    void PlaceRun(int start, int end, float x, float baseline)
    {
        var isReversed = shape.Glyphs[start].IsRightToLeft;
        for (var i = 0; i < end - start; i++)
        {
            var glyph = shape.Glyphs[isReversed ? end - 1 - i : start + i];
            placed.Add(new(glyph, new(x, baseline)));
            x += glyph.Advance * Size;
        }
    }

    int IndexOf(int glyph) => glyph < shape.Glyphs.Count ? shape.Glyphs[glyph].Index : shape.End;

    int RunEnd(int start, int end)
    {
        var next = start + 1;
        while (next < end && shape.Glyphs[next].IsRightToLeft == shape.Glyphs[start].IsRightToLeft) next++;
        return next;
    }

    float WidthOf(int start, int end)
    {
        var width = 0f;
        for (var i = start; i < end; i++) width += shape.Glyphs[i].Advance;
        return width * Size;
    }

    void Break(float width)
    {
        lines.Clear();
        (Width, breaksWord) = (0, false);
        for (var start = 0; start <= shape.Glyphs.Count;)
        {
            var end = EndOfParagraph(start);
            BreakParagraph(start, end, width);
            start = end + 1;
        }
    }

    int EndOfParagraph(int start)
    {
        var end = start;
        while (end < shape.Glyphs.Count && shape.Glyphs[end].Face != null) end++;
        return end;
    }

    void BreakParagraph(int start, int paragraphEnd, float width)
    {
        var glyphs = shape.Glyphs;
        var (lastBreak, x) = (start, 0f);
        for (var i = start; i < paragraphEnd; i++)
        {
            var glyph = glyphs[i];
            x += glyph.Advance;
            if (x > width + 0.001f && !glyph.IsSpace && i > start)
            {
                breaksWord |= lastBreak <= start;
                var end = lastBreak > start ? lastBreak : i;
                Add(start, end);
                (start, lastBreak, x) = (end, end, 0);
                i = end - 1;
                continue;
            }

            if (glyph.CanBreakAfter) lastBreak = i + 1;
        }

        Add(start, paragraphEnd);
    }

    void Add(int start, int end)
    {
        var last = end;
        while (last > start && shape.Glyphs[last - 1].IsSpace) last--;
        var width = 0f;
        for (var i = start; i < last; i++) width += shape.Glyphs[i].Advance;
        lines.Add(new(start, end, width));
        Width = MathF.Max(Width, width);
    }
}
