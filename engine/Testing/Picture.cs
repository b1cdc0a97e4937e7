/*
 * Wraps the bytes of a frame, four per pixel in RGBA order with the bottom row first, to be read
 * as colours or written out as a PNG.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A drawn frame, to save or to read pixels from. Its rows go up.</summary>
public sealed class Picture(int width, int height, byte[] pixels)
{
    public Int2 Size => new(width, height);

    /// <summary>y goes up.</summary>
    public Color this[int x, int y]
    {
        get
        {
            var at = (y * width + x) * 4;
            return new(pixels[at] / 255f, pixels[at + 1] / 255f, pixels[at + 2] / 255f, pixels[at + 3] / 255f);
        }
    }

    /// <summary>As PNG.</summary>
    public void Save(string path)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var to = bitmap.GetPixelSpan();
        var row = width * 4;
        // The rows of a PNG go down, so they swap ends: with a height of 3, its row 0 comes from
        // row 2 of the pixels.
        for (var y = 0; y < height; y++) pixels.AsSpan((height - 1 - y) * row, row).CopyTo(to[(y * row)..]);
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
