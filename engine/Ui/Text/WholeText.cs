/*
 * Merges several glyphs into a single one. Of measures the box around them, widens it to whole
 * pixels and gives a Spot of that size the callback Paint, which draws the glyphs in their
 * colours. The merged glyph is white because the colours are already in its picture.
 */
using SkiaSharp;

namespace Engine;

/// <summary>Glyphs as one picture, so that they can fade together: by themselves they would show through each other.</summary>
static class WholeText
{
    public static PaintedGlyph Of(PaintedGlyph[] glyphs)
    {
        // The inverted start values let the first glyph set all four bounds, so the array must
        // hold at least one.
        var (left, bottom, right, top) = (float.MaxValue, float.MaxValue, float.MinValue, float.MinValue);
        foreach (var (_, area, _) in glyphs)
        {
            (left, bottom) = (MathF.Min(left, area.X), MathF.Min(bottom, area.Y));
            (right, top) = (MathF.Max(right, area.Right), MathF.Max(top, area.Top));
        }

        // On whole pixels, as the glyphs are.
        (left, bottom, right, top) = (MathF.Floor(left), MathF.Floor(bottom), MathF.Ceiling(right), MathF.Ceiling(top));
        var spot = new Spot((int)(right - left), (int)(top - bottom), canvas => Paint(canvas, glyphs, left, top));
        return new(spot, new(left, bottom, right - left, top - bottom), Color.White);
    }

    static void Paint(SKCanvas canvas, PaintedGlyph[] glyphs, float left, float top)
    {
        for (var i = 0; i < glyphs.Length;)
        {
            var color = glyphs[i].Color;
            using var filter = SKColorFilter.CreateBlendMode((SKColor)new SKColorF(color.R, color.G, color.B, color.A), SKBlendMode.Modulate);
            using var paint = new SKPaint { ColorFilter = filter };
            canvas.SaveLayer(paint);
            // Neighbours of equal colour share one layer, which is tinted as a whole when it is
            // restored.
            for (; i < glyphs.Length && glyphs[i].Color == color; i++)
            {
                var (spot, area, _) = glyphs[i];
                canvas.Save();
                // Areas count y upwards, the canvas downwards: with top at 20, an area whose Top
                // is 18 starts 2 below the upper edge.
                canvas.Translate(area.X - left, top - area.Top);
                canvas.Scale(area.Width / spot.Width, area.Height / spot.Height);
                spot.Paint(canvas);
                canvas.Restore();
            }

            canvas.Restore();
        }
    }
}
