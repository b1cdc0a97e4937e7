using Engine;

namespace Tiles;

/// <summary>Colours that flow into each other. Outside of them the end colours hold.</summary>
public sealed class ColorRamp
{
    readonly List<ColorStop> colorStops = [];

    /// <summary>Stops at one place keep the order in which they came.</summary>
    public void AddPoint(Color color, float offset)
    {
        var place = colorStops.FindIndex(stop => stop.Offset > offset);
        colorStops.Insert(place < 0 ? colorStops.Count : place, new(color, offset));
    }

    public Color Evaluate(float offset)
    {
        var lower = Math.Max(0, colorStops.FindLastIndex(stop => stop.Offset <= offset));
        var upper = colorStops.FindIndex(stop => stop.Offset >= offset);
        var (from, to) = (colorStops[lower], colorStops[upper < 0 ? ^1 : upper]);
        return to.Offset <= from.Offset ? from.Color : Color.Mix(from.Color, to.Color, Math.Clamp((offset - from.Offset) / (to.Offset - from.Offset), 0, 1));
    }
}
