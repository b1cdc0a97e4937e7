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

    /// <summary><paramref name="low"/> is the lower or left side in the parent's own units.</summary>
    public static void SetSpan(this Box box, int axis, float low, float length)
    {
        box.SetLength(axis, length);
        var position = box.Position;
        position[axis] = low + length * box.Pivot[axis] - box.Anchor[axis];
        box.Position = position;
    }
}
