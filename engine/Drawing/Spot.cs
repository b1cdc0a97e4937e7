using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture that vertices can show. It is painted into the atlas when it is first drawn, and again after it had to
/// give way there. Whoever shows it keeps it: a new one is a new picture.
/// </summary>
sealed class Spot(int width, int height, Action<SKCanvas> paint)
{
    // Four of them fill a page, with their borders.
    const int LargestInAtlas = Atlas.PageSize / 2 - 2;

    Task<SKBitmap>? ahead;

    public int Width => width;

    public int Height => height;

    /// <summary>Has a texture of its own.</summary>
    public bool IsLarge => width > LargestInAtlas || height > LargestInAtlas;

    /// <summary>Where it lies now. Only the atlas changes it.</summary>
    public AtlasPlace Place { get; set; }

    /// <summary>The drawing device does not have the picture as it is now.</summary>
    public bool IsStale { get; set; } = true;

    /// <summary>In which frame. Only the atlas changes it.</summary>
    public long LastDrawn { get; set; }

    /// <summary>Whoever draws it now would have to wait for another thread.</summary>
    public bool IsBeingPainted => ahead is { IsCompleted: false };

    /// <summary>From the upper left corner, in pixels.</summary>
    public void Paint(SKCanvas canvas) => paint(canvas);

    /// <summary>Paints on another thread, so that drawing waits less or not at all.</summary>
    public Task PaintAhead(Jobs jobs)
    {
        var isShown = !IsStale && (IsLarge || Place.IsValid);
        return isShown ? Task.CompletedTask : ahead ??= jobs.Run(Painted);
    }

    /// <summary>Nobody will draw it soon: what was painted ahead can go.</summary>
    public void Forget() => ahead = null;

    /// <summary>The pixels, with a clear border of one pixel, which keeps neighbours in the atlas apart.</summary>
    public SKBitmap TakePixels()
    {
        var pixels = ahead;
        ahead = null;
        return pixels?.GetAwaiter().GetResult() ?? Painted();
    }

    SKBitmap Painted()
    {
        var border = IsLarge ? 0 : 1;
        var bitmap = new SKBitmap(new SKImageInfo(width + 2 * border, height + 2 * border, SKColorType.Rgba8888, SKAlphaType.Premul));
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        canvas.Translate(border, border);
        canvas.ClipRect(new(0, 0, width, height));
        paint(canvas);
        return bitmap;
    }
}
