using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>Paints glyphs, each once for a size and an outline.</summary>
sealed class GlyphPictures
{
    const float LargestExact = 36;

    readonly Dictionary<Key, GlyphPicture> pictures = [];

    /// <summary>In a view of another size every text is painted anew.</summary>
    public GlyphPictures(Screen screen) => screen.Changed += pictures.Clear;

    /// <param name="pixels">The size of the text on the screen.</param>
    /// <param name="outline">Not null: the glyph's outline with its shadow.</param>
    /// <param name="at">Its place in pixels, which is moved a little for small letters.</param>
    public GlyphPicture Get(Glyph glyph, float pixels, Outline? outline, ref Vector2 at)
    {
        var (size, shift) = (pixels, 0f);
        if (pixels <= LargestExact)
        {
            // Small letters are crisp when each pixel of their picture meets one of the screen. Between
            // the pixels there is a picture for each quarter, or the distances would look uneven.
            var left = MathF.Round(at.X * 4) / 4;
            shift = left - MathF.Floor(left);
            at = new(left - shift, MathF.Round(at.Y));
        }
        else
        {
            size = MathF.Min(MathF.Ceiling(pixels / 2) * 2, 400);
        }

        var key = new Key(glyph.Face!, glyph.Id, size, shift, outline?.Width ?? 0, outline?.Shadow ?? 0);
        if (!pictures.TryGetValue(key, out var picture)) pictures[key] = picture = Paint(key);
        return picture;
    }

    static GlyphPicture Paint(Key key)
    {
        var font = new SKFont(key.Face.Picture, key.Size) { Subpixel = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias };
        var path = font.GetGlyphPath((ushort)key.Id);
        var bounds = path?.Bounds ?? SKRect.Empty;
        if (bounds.IsEmpty)
        {
            // Pictures such as emoji have no path, and no outline.
            font.GetGlyphWidths([(ushort)key.Id], out var all);
            bounds = all[0];
            path = null;
            if (bounds.IsEmpty || key.Outline > 0) return default;
        }

        var stroke = (key.Face.Added + 2 * key.Outline) * key.Size;
        var shadow = key.Shadow * key.Size;
        bounds.Inflate(stroke / 2 + 1, stroke / 2 + 1);
        bounds.Offset(key.Shift, 0);
        var (left, top) = (MathF.Floor(bounds.Left), MathF.Floor(bounds.Top));
        var (width, height) = ((int)MathF.Ceiling(bounds.Right - left), (int)MathF.Ceiling(bounds.Bottom + shadow - top));
        var spot = new Spot(width, height, canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true, StrokeWidth = stroke, StrokeJoin = SKStrokeJoin.Round };
            paint.Style = stroke > 0 ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Fill;
            canvas.Translate(key.Shift - left, -top);
            if (path == null)
            {
                using var text = SKTextBlob.Create(new ReadOnlySpan<byte>(BitConverter.GetBytes((ushort)key.Id)), SKTextEncoding.GlyphId, font);
                canvas.DrawText(text, 0, 0, paint);
                return;
            }

            canvas.DrawPath(path, paint);
            if (shadow <= 0) return;
            canvas.Translate(0, shadow);
            canvas.DrawPath(path, paint);
        });
        return new(spot, new(left / key.Size, -(top + height) / key.Size, width / key.Size, height / key.Size));
    }

    readonly record struct Key(Typeface Face, uint Id, float Size, float Shift, float Outline, float Shadow);
}
