/*
 * Each method changes one component of a box's offsets, keeps the other, and returns the box so
 * that calls can be chained.
 */
using Engine;

namespace Tiles;

/// <summary>Sets how far each edge of a box lies within its anchors.</summary>
public static class RectOffsetExtensions
{
    public static Box Left(this Box rt, float x)
    {
        rt.OffsetMin = rt.OffsetMin with { X = x };
        return rt;
    }

    public static Box Right(this Box rt, float x)
    {
        // Negated because offsets grow rightwards: Right(10) stores -10, ten units inside the
        // anchor.
        rt.OffsetMax = rt.OffsetMax with { X = -x };
        return rt;
    }

    public static Box Bottom(this Box rt, float y)
    {
        rt.OffsetMin = rt.OffsetMin with { Y = y };
        return rt;
    }

    public static Box Top(this Box rt, float y)
    {
        rt.OffsetMax = rt.OffsetMax with { Y = -y };
        return rt;
    }
}
