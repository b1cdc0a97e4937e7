using System.Numerics;

namespace Engine;

/// <summary>Places its children.</summary>
public abstract class LayoutGroup : Component
{
    public Edges Padding { get; set; }

    public Vector2 Gap { get; set; }

    public Anchors Align { get; set; } = Anchors.Center;

    /// <summary>False: children keep their own size.</summary>
    public bool SizesChildren { get; set; }
}
