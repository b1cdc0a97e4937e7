/*
 * Resizes rectangles about their centre.
 */
using Engine;

namespace Halvark;

public static class RectExtensions
{
    /// <summary>Scales around the centre.</summary>
    public static Rect Scale(this Rect rect, float scale) => rect.Scale(scale, scale);

    /// <summary>
    /// Half the lost size moves the corner: X 10, width 100 and scale 0.5 give X 35, width 50.
    /// </summary>
    public static Rect Scale(this Rect rect, float xScale, float yScale) => new(
        rect.X + rect.Width * (1 - xScale) / 2,
        rect.Y + rect.Height * (1 - yScale) / 2,
        rect.Width * xScale,
        rect.Height * yScale);
}
