using System.Numerics;

namespace Engine;

/// <summary>Something that pointers meet. Without receivers it only hides what lies behind.</summary>
public sealed class HitArea : Component, IHitTarget
{
    /// <summary>For objects without a box.</summary>
    public Vector2 Size { get; set; }

    Rect IHitTarget.Area => Object.HasBox ? Object.Box.Rect : new(-Size.X / 2, -Size.Y / 2, Size.X, Size.Y);
}
