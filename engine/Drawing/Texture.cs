using System.Diagnostics.CodeAnalysis;
using SkiaSharp;

namespace Engine;

/// <summary>A picture in memory that the drawing device can show.</summary>
public sealed class Texture : IDisposable
{
    const int Largest = 4096;

    readonly SKBitmap? pixels;

    public Texture(int width, int height) : this(new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul))) =>
        pixels!.Erase(SKColors.Transparent);

    /// <summary>The pictures of a film, which nobody else may change.</summary>
    internal Texture(Spot spot) => Spot = spot;

    Texture(SKBitmap pixels)
    {
        this.pixels = pixels;
        Spot = new(pixels.Width, pixels.Height, canvas =>
        {
            if (pixels.Handle != 0) canvas.DrawBitmap(pixels, 0, 0, SKSamplingOptions.Default);
        });
    }

    public Int2 Size => new(Spot.Width, Spot.Height);

    internal Spot Spot { get; }

    /// <summary>Rows from the bottom up.</summary>
    public void SetPixels(ReadOnlySpan<Color> rows)
    {
        if (pixels == null) throw new InvalidOperationException("The texture of a film cannot be changed.");
        if (rows.Length != pixels.Width * pixels.Height) throw new ArgumentException($"{rows.Length} colours do not fill a texture of {Size}.");
        var bytes = pixels.GetPixelSpan();
        for (var y = 0; y < pixels.Height; y++)
        {
            var row = bytes[((pixels.Height - 1 - y) * pixels.RowBytes)..];
            for (var x = 0; x < pixels.Width; x++)
            {
                var color = rows[y * pixels.Width + x];
                row[x * 4] = Channel(color.R * color.A);
                row[x * 4 + 1] = Channel(color.G * color.A);
                row[x * 4 + 2] = Channel(color.B * color.A);
                row[x * 4 + 3] = Channel(color.A);
            }
        }

        Spot.IsStale = true;

        static byte Channel(float value) => (byte)MathF.Round(Math.Clamp(value, 0, 1) * 255);
    }

    /// <summary>Shows what lies behind a visual now, blurred by so many of the texture's pixels. False where nothing is drawn.</summary>
    public bool TakeBehind(Visual front, float blur)
    {
        if (pixels == null) return false;
        using var sharp = new SKBitmap(pixels.Info);
        if (!Ambient.Get<Renderer>().DrawBehind(front, sharp)) return false;
        using var filter = SKImageFilter.CreateBlur(blur, blur, SKShaderTileMode.Clamp);
        DrawUpwards(sharp, filter);
        return true;
    }

    /// <summary>What the player sees now, with all that has been destroyed since it was drawn. Null where nothing is drawn.</summary>
    public static Texture? TakeView()
    {
        if (Ambient.Get<Renderer>().Shown is not { } shown) return null;
        var texture = new Texture(shown.Size.X, shown.Size.Y);
        using var view = new SKBitmap(texture.pixels!.Info);
        shown.CopyTo(view);
        texture.DrawUpwards(view, null);
        return texture;
    }

    /// <summary>Null for what cannot be read or has more than 4096 pixels a side.</summary>
    public static Texture? Decode(ReadOnlySpan<byte> pngOrJpeg)
    {
        using var data = SKData.CreateCopy(pngOrJpeg);
        using var codec = SKCodec.Create(data);
        if (!Fits(codec)) return null;
        var info = codec.Info;
        var pixels = new SKBitmap(new SKImageInfo(info.Width, info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        if (codec.GetPixels(pixels.Info, pixels.GetPixels()) == SKCodecResult.Success) return new(pixels);
        pixels.Dispose();
        return null;
    }

    /// <summary>The size of what <see cref="Decode"/> can read, found without reading it.</summary>
    internal static Int2? SizeOf(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        return Fits(codec) ? new(codec.Info.Width, codec.Info.Height) : null;
    }

    /// <summary>Shows a picture whose rows come from the bottom up.</summary>
    void DrawUpwards(SKBitmap picture, SKImageFilter? filter)
    {
        using var canvas = new SKCanvas(pixels);
        using var paint = new SKPaint { ImageFilter = filter, BlendMode = SKBlendMode.Src };
        canvas.Scale(1, -1, 0, picture.Height / 2f);
        canvas.DrawBitmap(picture, 0, 0, SKSamplingOptions.Default, paint);
        Spot.IsStale = true;
    }

    static bool Fits([NotNullWhen(true)] SKCodec? codec) => codec?.Info is { Width: > 0 and <= Largest, Height: > 0 and <= Largest };

    public void Dispose() => pixels?.Dispose();
}
