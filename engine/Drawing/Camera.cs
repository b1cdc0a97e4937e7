using System.Numerics;

namespace Engine;

public sealed class Camera : Component
{
    Screen? screen;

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

    public Vector2 PixelSize
    {
        get
        {
            var size = (screen ??= Ambient.Get<Screen>()).Size;
            return new(size.X, size.Y);
        }
    }

    /// <summary>From the camera's own space, where z is the distance, to that of the view, which ends at -1 and 1.</summary>
    public Matrix4x4 Projection
    {
        get
        {
            var half = HalfView;
            var (x, y, length) = (1 / half.X, 1 / half.Y, Far - Near);
            return FieldOfView == null
                ? new(x, 0, 0, 0, 0, y, 0, 0, 0, 0, 1 / length, 0, 0, 0, -Near / length, 1)
                : new(x, 0, 0, 0, 0, y, 0, 0, 0, 0, Far / length, 1, 0, 0, -Near * Far / length, 0);
        }
    }

    internal Matrix4x4 WorldToView
    {
        get
        {
            var place = Matrix4x4.CreateFromQuaternion(Object.WorldRotation);
            place.Translation = Object.WorldPosition;
            return Matrix4x4.Invert(place, out var inverse) ? inverse * Projection : Projection;
        }
    }

    /// <summary>Half of what it sees; with perspective, at a distance of 1.</summary>
    Vector2 HalfView
    {
        get
        {
            var height = FieldOfView is { } degrees ? MathF.Tan(degrees * MathF.PI / 360) : Size;
            var pixels = PixelSize;
            return new(height * pixels.X / pixels.Y, height);
        }
    }

    public Vector2 ToScreen(Vector3 world)
    {
        var point = Vector3.Transform(world - Object.WorldPosition, Quaternion.Inverse(Object.WorldRotation));
        var part = new Vector2(point.X, point.Y) / HalfView;
        if (FieldOfView != null) part /= point.Z;
        return (part + Vector2.One) / 2 * PixelSize;
    }

    /// <summary>z is the distance from the camera.</summary>
    public Vector3 ToWorld(Vector3 screen)
    {
        var pixels = PixelSize;
        return ViewToWorld(new(screen.X / pixels.X, screen.Y / pixels.Y, screen.Z));
    }

    /// <summary>The same with x and y from 0 to 1.</summary>
    public Vector3 ViewToWorld(Vector3 view)
    {
        var point = (new Vector2(view.X, view.Y) * 2 - Vector2.One) * HalfView;
        if (FieldOfView != null) point *= view.Z;
        return Object.WorldPosition + Vector3.Transform(new(point, view.Z), Object.WorldRotation);
    }

    /// <summary>Where the line through a point of the screen meets the plane of this z.</summary>
    public Vector3 OnPlane(Vector2 screen, float z = 0)
    {
        var from = ToWorld(new(screen, 0));
        var way = ToWorld(new(screen, 1)) - from;
        return from + way * ((z - from.Z) / way.Z);
    }

    internal bool Sees(Sphere sphere)
    {
        var point = Vector3.Transform(sphere.Center - Object.WorldPosition, Quaternion.Inverse(Object.WorldRotation));
        var half = HalfView;
        if (FieldOfView == null) return MathF.Abs(point.X) - sphere.Radius < half.X && MathF.Abs(point.Y) - sphere.Radius < half.Y;
        return IsInside(point.X, half.X) && IsInside(point.Y, half.Y);

        bool IsInside(float side, float slope) => (MathF.Abs(side) - point.Z * slope) / MathF.Sqrt(1 + slope * slope) < sphere.Radius;
    }

    /// <summary>What has more of it is drawn first.</summary>
    internal float DepthOf(Vector3 world) => Vector3.Dot(world - Object.WorldPosition, SortAxis ?? Object.Forward);
}
