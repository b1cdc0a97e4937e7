using System.Numerics;
using Engine;

namespace Halvark;

public static class UiRectExtensions
{
    /// <summary>Where an upright box lies in the world.</summary>
    public static Rect GetWorldRect(this Box element)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        element.WorldCorners(corners);
        return new(corners[0].X, corners[0].Y, corners[2].X - corners[0].X, corners[2].Y - corners[0].Y);
    }
}
