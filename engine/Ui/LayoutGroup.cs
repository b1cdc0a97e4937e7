using System.Numerics;

namespace Engine;

/// <summary>Places its children.</summary>
public abstract class LayoutGroup : Component
{
    Edges padding;
    Vector2 gap;
    Anchors align = Anchors.Center;
    bool sizesChildren;

    public Edges Padding
    {
        get => padding;
        set => Change(ref padding, value);
    }

    public Vector2 Gap
    {
        get => gap;
        set => Change(ref gap, value);
    }

    /// <summary>Where the children stand when there is more room than they need.</summary>
    public Anchors Align
    {
        get => align;
        set => Change(ref align, value);
    }

    /// <summary>False: children keep their own size.</summary>
    public bool SizesChildren
    {
        get => sizesChildren;
        set => Change(ref sizesChildren, value);
    }

    /// <summary>What the children want together, as last measured.</summary>
    internal Wish Wish { get; private set; }

    /// <summary>Comes after that of all groups below.</summary>
    internal void Measure(int axis) => Wish = WishAlong(axis);

    private protected abstract Wish WishAlong(int axis);

    /// <summary>Gives the children their place, and their size when it is the group's to give.</summary>
    internal abstract void Place(int axis);

    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        if (IsAttached) Layout.Mark(Object);
    }

    private protected int PartCount
    {
        get
        {
            var count = 0;
            for (var i = 0; i < Object.Children.Count; i++)
            {
                if (TakesPart(Object.Children[i])) count++;
            }

            return count;
        }
    }

    private protected float PaddingOf(int axis) => axis == 0 ? padding.Horizontal : padding.Vertical;

    /// <summary>Where content of this length begins: from the left, or from the top.</summary>
    private protected float StartOf(Rect rect, int axis, float length)
    {
        var free = rect.Size[axis] - PaddingOf(axis) - length;
        return axis == 0 ? padding.Left + free * align.Pivot.X : padding.Top + free * (1 - align.Pivot.Y);
    }

    /// <summary>Puts a child at a distance from the left or from the top.</summary>
    private protected static void Put(SceneObject child, Rect rect, int axis, float start, float size) =>
        child.Box.SetSpan(rect, axis, axis == 0 ? rect.X + start : rect.Top - start - size, size);

    internal static bool TakesPart(SceneObject child) => child.Active;
}
