using Newtonsoft.Json.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Bundles;

/// <summary>Bundles and films have pixels only: a drawing might name files of the player's machine.</summary>
static class PicturePainter
{
    const int LargestExact = 512;
    const int LandscapeQuality = 90;
    const int FrameQuality = 75;

    /// <summary>One pixel for each unit of the canvas. The size is that of the drawing unless another one is given.</summary>
    public static byte[] Paint(string svg, JToken? size)
    {
        using var bitmap = Draw(svg, size);

        // Large ones are landscapes, where nobody sees the difference.
        return Encode(bitmap, Math.Max(bitmap.Width, bitmap.Height) <= LargestExact ? null : LandscapeQuality);
    }

    /// <summary>One picture of a film, from a drawing or any other picture.</summary>
    public static byte[] PaintFrame(string file)
    {
        using var bitmap = file.EndsWith(".svg", StringComparison.Ordinal) ? Draw(file, null) : SKBitmap.Decode(file);
        return Encode(bitmap ?? throw new InvalidDataException($"{file}: no picture."), FrameQuality);
    }

    static SKBitmap Draw(string file, JToken? size)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(file) ?? throw new InvalidDataException($"{file}: no picture.");
        var from = picture.CullRect;
        var (width, height) = size is JArray { Count: 2 } ? ((int)size[0]!, (int)size[1]!) : ((int)MathF.Ceiling(from.Width), (int)MathF.Ceiling(from.Height));
        var bitmap = new SKBitmap(width, height);
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(width / from.Width, height / from.Height);
        canvas.Translate(-from.Left, -from.Top);
        canvas.DrawPicture(picture);
        canvas.Flush();
        return bitmap;
    }

    /// <summary>Without a quality every pixel stays as it is.</summary>
    static byte[] Encode(SKBitmap bitmap, int? quality)
    {
        using var pixels = bitmap.PeekPixels();
        using var encoded = pixels.Encode(new SKWebpEncoderOptions(quality == null ? SKWebpEncoderCompression.Lossless : SKWebpEncoderCompression.Lossy, quality ?? 100));
        return encoded?.ToArray() ?? throw new InvalidDataException("A picture is too large.");
    }
}
