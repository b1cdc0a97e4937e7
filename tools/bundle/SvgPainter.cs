using Newtonsoft.Json.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Bundles;

/// <summary>Bundles have pixels only: a drawing might name files of the player's machine.</summary>
static class SvgPainter
{
    const int LargestExact = 512;

    /// <summary>One pixel for each unit of the canvas. The size is that of the drawing unless another one is given.</summary>
    public static byte[] Paint(string file, JToken? size)
    {
        using var svg = new SKSvg();
        var picture = svg.Load(file) ?? throw new InvalidDataException($"{file}: no picture.");
        var from = picture.CullRect;
        var (width, height) = size is JArray { Count: 2 } ? ((int)size[0]!, (int)size[1]!) : ((int)MathF.Ceiling(from.Width), (int)MathF.Ceiling(from.Height));
        using var bitmap = new SKBitmap(width, height);
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(width / from.Width, height / from.Height);
        canvas.Translate(-from.Left, -from.Top);
        canvas.DrawPicture(picture);
        canvas.Flush();

        // Large ones are landscapes, where nobody sees the difference.
        var isExact = Math.Max(width, height) <= LargestExact;
        using var pixels = bitmap.PeekPixels();
        using var encoded = pixels.Encode(new SKWebpEncoderOptions(isExact ? SKWebpEncoderCompression.Lossless : SKWebpEncoderCompression.Lossy, isExact ? 100 : 90)) ?? throw new InvalidDataException($"{file}: too large.");
        return encoded.ToArray();
    }
}
