using System.Numerics;

namespace Engine;

/// <summary>Something that pointers meet. Without receivers it only hides what lies behind.</summary>
public sealed class HitArea : Component
{
    /// <summary>For objects without a box.</summary>
    public Vector2 Size { get; set; }
}
