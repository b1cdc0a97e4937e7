namespace Engine;

/// <summary>Sizes along one axis (0: x, 1: y), whatever the anchors are.</summary>
static class BoxSpans
{
    public static void SetLength(this Box box, int axis, float length)
    {
        var size = box.Size;
        size[axis] += length - box.Rect.Size[axis];
        box.Size = size;
    }

    /// <param name="box">The box to place.</param>
    /// <param name="parent">The rectangle of its parent.</param>
    /// <param name="axis">0: x, 1: y.</param>
    /// <param name="low">The lower or left side in the parent's own units.</param>
    /// <param name="length">The whole length.</param>
    public static void SetSpan(this Box box, Rect parent, int axis, float low, float length)
    {
        var (min, span, pivot) = (box.AnchorMin[axis], box.AnchorMax[axis] - box.AnchorMin[axis], box.Pivot[axis]);
        var (size, position) = (box.Size, box.Position);
        size[axis] = length - parent.Size[axis] * span;
        position[axis] = low + length * pivot - parent.Min[axis] - parent.Size[axis] * (min + span * pivot);
        (box.Size, box.Position) = (size, position);
    }
}
