using System.Numerics;

namespace Engine;

/// <summary>Holds boxes. The outermost one fills the view; one inside another only sorts.</summary>
public sealed class Canvas : SortGroup
{
    public Vector2 Reference { get; set; } = new(1080, 1920);

    /// <summary>Pixels for one canvas unit.</summary>
    public float Scale => throw new NotImplementedException();

    /// <summary>With a camera the canvas is part of its picture; without one it lies over all cameras.</summary>
    public Camera? Camera { get; set; }

    public float Distance { get; set; } = 100;

    /// <summary>Keeps its own place and size.</summary>
    public bool InWorld { get; set; }

    public bool CatchesPointer { get; set; } = true;
}
