using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture that vertices can show. It is painted into the atlas when it is first drawn, and again after it had to
/// give way there. Whoever shows it keeps it: a new one is a new picture.
/// </summary>
sealed class Spot(int width, int height, Action<SKCanvas> paint)
{
    public int Width => width;

    public int Height => height;

    /// <summary>Paints in pixels, from the upper left corner, on a clear ground. May be called from any thread.</summary>
    public Action<SKCanvas> Paint => paint;
}
