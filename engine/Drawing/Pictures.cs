using System.Runtime.CompilerServices;
using SkiaSharp;
using Svg.Skia;

namespace Engine;

/// <summary>
/// The pixels of sprites. A sprite itself holds none, since it may be shown by several applications; its art is
/// rasterised for the height of the view.
/// </summary>
sealed class Pictures(Content content)
{
    const float DesignHeight = 1920;
    const int Largest = 4096;

    // The sprites of a bundle go with it.
    readonly ConditionalWeakTable<Sprite, Spot> spots = [];

    /// <summary>What a screen that is yet to come will show, and the frame in which that was said.</summary>
    public Dictionary<Sprite, long> Awaited { get; } = [];

    /// <summary>Pixels for one canvas unit.</summary>
    float scale = 1;

    /// <summary>
    /// Goes in steps, so that art is not painted again with each pixel that a window grows. A little more than is seen
    /// keeps the edges of moving and shrunken pictures crisp; much more would make them jagged. True when all is to be
    /// painted anew.
    /// </summary>
    public bool Fit(int viewHeight)
    {
        var wanted = MathF.Pow(2, MathF.Ceiling(2 * MathF.Log2(1.2f * viewHeight / DesignHeight)) / 2);
        if (wanted == scale) return false;
        scale = wanted;
        spots.Clear();
        return true;
    }

    public Spot Of(Sprite sprite)
    {
        if (sprite.Source != null) return sprite.Source.Spot;
        if (!spots.TryGetValue(sprite, out var spot)) spots.Add(sprite, spot = Rasterise(sprite));
        return spot;
    }

    public void Forget(Sprite sprite)
    {
        Awaited.Remove(sprite);
        if (spots.TryGetValue(sprite, out var spot)) spot.Forget();
    }

    /// <summary>The first picture takes long, whatever it shows: do that while the window opens.</summary>
    public static void WarmUp()
    {
        using var svg = new SKSvg();
        svg.FromSvg("<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 8 8'><rect width='8' height='8' fill='#fff'/></svg>");
        new Spot(8, 8, canvas => canvas.DrawPicture(svg.Picture)).TakePixels().Dispose();
    }

    Spot Rasterise(Sprite sprite)
    {
        var size = sprite.Size * scale;
        size *= MathF.Min(1, Largest / MathF.Max(size.X, size.Y));
        return new(Pixels(size.X), Pixels(size.Y), canvas => Paint(sprite, canvas));

        static int Pixels(float length) => Math.Max(1, (int)MathF.Ceiling(length));
    }

    void Paint(Sprite sprite, SKCanvas canvas)
    {
        try
        {
            if (sprite.PackedArt is { } packed)
            {
                PaintPacked(packed(), canvas);
                return;
            }

            using var svg = new SKSvg();
            using var stream = new MemoryStream(content.Bytes(sprite.Name) ?? throw new FileNotFoundException("There is no such file."));
            var picture = svg.Load(stream) ?? throw new InvalidDataException("It holds no picture.");
            var (from, to) = (picture.CullRect, canvas.DeviceClipBounds);
            canvas.Scale(to.Width / from.Width, to.Height / from.Height);
            canvas.Translate(-from.Left, -from.Top);
            canvas.DrawPicture(picture);
        }
        catch (Exception e)
        {
            // Everything else is still drawn.
            Log.Error($"The picture '{sprite.Name}' cannot be shown: {e.Message}");
        }
    }

    static void PaintPacked(byte[] art, SKCanvas canvas)
    {
        using var data = SKData.CreateCopy(art);
        using var image = SKImage.FromEncodedData(data) ?? throw new InvalidDataException("It holds no picture.");
        canvas.DrawImage(image, SKRect.Create(canvas.DeviceClipBounds.Size), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
