namespace Engine;

/// <summary>A component that pointers meet.</summary>
interface IHitTarget : IOrdered
{
    /// <summary>The area in the object's own plane.</summary>
    Rect Area { get; }
}
