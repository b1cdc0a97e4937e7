using System.Numerics;

namespace Engine;

/// <summary>
/// Where a box is fixed in its parent, as parts of the parent's size, and the box's own fixed point. The trees in bundles
/// find these by name.
/// </summary>
public readonly record struct Anchors(Vector2 Min, Vector2 Max, Vector2 Pivot)
{
    public static readonly Anchors Center = At(0.5f, 0.5f);
    public static readonly Anchors Top = At(0.5f, 1);
    public static readonly Anchors Bottom = At(0.5f, 0);
    public static readonly Anchors Left = At(0, 0.5f);
    public static readonly Anchors Right = At(1, 0.5f);
    public static readonly Anchors TopLeft = At(0, 1);
    public static readonly Anchors TopRight = At(1, 1);
    public static readonly Anchors BottomLeft = At(0, 0);
    public static readonly Anchors BottomRight = At(1, 0);

    /// <summary>As large as the parent.</summary>
    public static readonly Anchors Fill = new(Vector2.Zero, Vector2.One, new(0.5f));

    /// <summary>As wide as the parent, at one of its edges or in its middle.</summary>
    public static readonly Anchors FillTop = new(new(0, 1), new(1, 1), new(0.5f, 1));
    public static readonly Anchors FillBottom = new(new(0, 0), new(1, 0), new(0.5f, 0));
    public static readonly Anchors FillMiddle = new(new(0, 0.5f), new(1, 0.5f), new(0.5f));

    /// <summary>As high as the parent.</summary>
    public static readonly Anchors FillLeft = new(new(0, 0), new(0, 1), new(0, 0.5f));
    public static readonly Anchors FillRight = new(new(1, 0), new(1, 1), new(1, 0.5f));
    public static readonly Anchors FillCenter = new(new(0.5f, 0), new(0.5f, 1), new(0.5f));

    public static Anchors At(float x, float y) => new(new(x, y), new(x, y), new(x, y));

    /// <summary>The middle of the box on a point of its parent.</summary>
    public static Anchors MiddleAt(float x, float y) => new(new(x, y), new(x, y), new(0.5f));
}
