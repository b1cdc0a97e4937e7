using System.Numerics;

namespace Engine;

/// <summary>Tells a layout how large its object wants to be.</summary>
public interface ILayoutSize
{
    Vector2 Min { get; }

    Vector2 Preferred { get; }

    /// <summary>Its share of the room that is left.</summary>
    Vector2 Flexible { get; }
}
