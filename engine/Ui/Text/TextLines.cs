using System.Numerics;

namespace Engine;

/// <summary>A shaped text in lines that fit an area.</summary>
sealed class TextLines(TextShape shape)
{
    readonly List<TextLine> lines = [];
    readonly List<PlacedGlyph> placed = [];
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

    /// <summary>Gives every glyph its place in the area, line by line as they are seen.</summary>
    public void Place(Rect area, Vector2 align, Typeface face)
    {
        placed.Clear();
        var height = lines.Count * face.LineHeight * Size;
        var baseline = area.Y + (area.Height - height) * align.Y + height - face.Ascent * Size;
        foreach (var line in lines)
        {
            var x = area.X + (area.Width - line.Width * Size) * align.X;
            if (shape.IsRightToLeft) PlaceFromRight(line, x + line.Width * Size, baseline);
            else PlaceFromLeft(line, x, baseline);
            baseline -= face.LineHeight * Size;
        }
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
        var glyphs = shape.Glyphs;
        var (start, lastBreak, x) = (0, 0, 0f);
        for (var i = 0; i < glyphs.Count; i++)
        {
            var glyph = glyphs[i];
            if (glyph.Face == null)
            {
                Add(start, i);
                (start, lastBreak, x) = (i + 1, i + 1, 0);
                continue;
            }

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

        Add(start, glyphs.Count);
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
