using System.Numerics;

namespace Engine;

public sealed class Camera : Component
{
    /// <summary>Half the height of what it sees.</summary>
    public float Size { get; set; } = 5;

    /// <summary>Degrees; null: no perspective.</summary>
    public float? FieldOfView { get; set; }

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 1000;

    public int Order { get; set; }

    /// <summary>Null: the whole scene that it stands in.</summary>
    public IReadOnlyList<Layer>? Only { get; set; }

    public Vector3? SortAxis { get; set; }

    public Vector2 PixelSize => throw new NotImplementedException();

    public Matrix4x4 Projection => throw new NotImplementedException();

    public Vector2 ToScreen(Vector3 world) => throw new NotImplementedException();

    /// <summary>z is the distance from the camera.</summary>
    public Vector3 ToWorld(Vector3 screen) => throw new NotImplementedException();

    /// <summary>The same with x and y from 0 to 1.</summary>
    public Vector3 ViewToWorld(Vector3 view) => throw new NotImplementedException();

    /// <summary>Where the line through a point of the screen meets the plane of this z.</summary>
    public Vector3 OnPlane(Vector2 screen, float z = 0) => throw new NotImplementedException();
}
