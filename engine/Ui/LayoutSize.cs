using System.Numerics;

namespace Engine;

public sealed class LayoutSize : Component, ILayoutSize
{
    public Vector2 Min { get; set; }

    public Vector2 Preferred { get; set; }

    public Vector2 Flexible { get; set; }
}
