namespace Engine;

/// <summary>A component that pointers meet.</summary>
interface IHitTarget
{
    /// <summary>The area in the object's own plane.</summary>
    Rect Area { get; }
}
