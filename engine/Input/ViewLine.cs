using System.Numerics;

namespace Engine;

/// <summary>All points of the world that are seen at one point of the view.</summary>
readonly record struct ViewLine(Vector3 From, Vector3 To, bool HasStart)
{
    /// <summary>Without a camera the world is the view itself.</summary>
    public static ViewLine At(Vector2 point, Camera? camera) => camera == null
        ? new(new(point, 0), new(point, 1), false)
        : new(camera.ToWorld(new(point, 0)), camera.ToWorld(new(point, 1)), camera.FieldOfView != null);

    /// <summary>Where the line meets the object's own plane, in the object's units.</summary>
    public Vector2? On(SceneObject o)
    {
        var from = o.ToLocal(From);
        var way = o.ToLocal(To) - from;
        if (MathF.Abs(way.Z) < 1e-9f) return null;
        var part = -from.Z / way.Z;
        if (HasStart && part < 0) return null;
        var point = from + way * part;
        return new(point.X, point.Y);
    }
}
