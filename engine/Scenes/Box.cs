using System.Numerics;

namespace Engine;

/// <summary>The rectangle of an object on a canvas.</summary>
public sealed class Box
{
    readonly SceneObject owner;
    Vector2 anchorMin = new(0.5f);
    Vector2 anchorMax = new(0.5f);
    Vector2 pivot = new(0.5f);
    Vector2 position;
    Vector2 size;

    internal Box(SceneObject owner) => this.owner = owner;

    internal SceneObject Owner => owner;

    /// <summary>Sets both anchors and the pivot.</summary>
    public Anchors Anchors
    {
        get => new(anchorMin, anchorMax, pivot);
        set
        {
            if (Anchors == value) return;
            (anchorMin, anchorMax, pivot) = value;
            owner.Resized();
        }
    }

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Change(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Change(ref anchorMax, value);
    }

    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value);
    }

    /// <summary>The way from the anchor to the pivot.</summary>
    public Vector2 Position
    {
        get => position;
        set
        {
            if (position == value) return;
            position = value;
            owner.Moved();
        }
    }

    /// <summary>Is added to the distance of the anchors.</summary>
    public Vector2 Size
    {
        get => size;
        set => Change(ref size, value);
    }

    /// <summary>The way from the lower anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => position - size * pivot;
        set
        {
            var max = OffsetMax;
            SetOffsets(value, max);
        }
    }

    /// <summary>The way from the upper anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => position + size * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The rectangle around the pivot.</summary>
    public Rect Rect
    {
        get
        {
            var whole = ParentRect.Size * (anchorMax - anchorMin) + size;
            var corner = -whole * pivot;
            return new(corner.X, corner.Y, whole.X, whole.Y);
        }
    }

    /// <summary>Bottom left, top left, top right, bottom right.</summary>
    public void WorldCorners(Span<Vector3> four)
    {
        var rect = Rect;
        var matrix = owner.LocalToWorld;
        four[0] = Vector3.Transform(new(rect.X, rect.Y, 0), matrix);
        four[1] = Vector3.Transform(new(rect.X, rect.Top, 0), matrix);
        four[2] = Vector3.Transform(new(rect.Right, rect.Top, 0), matrix);
        four[3] = Vector3.Transform(new(rect.Right, rect.Y, 0), matrix);
    }

    /// <summary>The anchor's place in the parent's own units.</summary>
    internal Vector2 Anchor
    {
        get
        {
            var parent = ParentRect;
            return parent.Min + parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        }
    }

    Rect ParentRect => owner.Parent is { HasBox: true } parent ? parent.Box.Rect : default;

    void SetOffsets(Vector2 min, Vector2 max)
    {
        size = max - min;
        position = min + size * pivot;
        owner.Resized();
    }

    void Change(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        owner.Resized();
    }
}
