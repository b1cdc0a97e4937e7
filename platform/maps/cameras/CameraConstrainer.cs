/*
 * Works out which part of the ground a camera sees and where its view may lie inside a constraint.
 * A rectangle that faces the camera is turned with it, and its corners are then projected onto
 * height 0, in the order bottom left, top left, top right, bottom right. The results overwrite the
 * arrays of the caller or of the bounds, so they hold only for the view with which they were last
 * filled.
 */
using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps.Utilities;

namespace Halvark.Corvel.Parlo.Maps.Cameras;

/// <summary>Projects areas of the screen onto the ground, and keeps cameras inside of them.</summary>
public static class CameraConstrainer
{
    public static CameraConstraintValue GetConstrainedPosition(Camera camera, CameraConstraint constraint, GridSettings settings)
    {
        // The corners depend on the present size and angle of the view, so they are filled anew
        // before Hold reads them.
        PopulateCameraBounds(camera, constraint, settings);
        var position = MapUtilities.CameraToWorldPosition(camera.Object.WorldPosition, GetAngles(camera), 0);
        return new(Hold(position, constraint.InnerCorners), Hold(position, constraint.InnerPaddingCorners));
    }

    /// <summary>What the camera sees of the ground.</summary>
    public static void PopulateCameraCorners(Camera camera, Vector3[] results)
    {
        var near = camera.Object.WorldPosition + camera.Object.Forward * camera.Near;
        ProjectOntoFloor(camera, GetViewSize(camera), near, results);
    }

    public static void PopulateCameraBounds(Camera camera, CameraBounds bounds, GridSettings settings)
    {
        // Bounds are given in pixels of the art, the view in units of the world; the division
        // makes the two comparable.
        var size = bounds.Size / MapUtilities.GetBasePixelsPerUnit(settings);
        ProjectOntoFloor(camera, size, bounds.Position, bounds.Corners);
        if (bounds is not CameraConstraint constraint) return;

        // A padding of 0.1 keeps 0.9 of each side around the same middle, which leaves 0.05 free
        // along each edge.
        var kept = 1 - constraint.Padding;
        // The middle can move by what the area has over the view: an area of 20 by 10 under a view
        // of 16 by 12 leaves 4 by 0, a mere line, as negative room is cut to zero.
        var inner = Vector2.Max(size - GetViewSize(camera), Vector2.Zero);
        ProjectOntoFloor(camera, size * kept, bounds.Position, constraint.PaddingCorners);
        ProjectOntoFloor(camera, inner, bounds.Position, constraint.InnerCorners);
        ProjectOntoFloor(camera, inner * kept, bounds.Position, constraint.InnerPaddingCorners);
    }

    /// <summary>In units of the world.</summary>
    static Vector2 GetViewSize(Camera camera) => new Vector2(camera.PixelSize.X / camera.PixelSize.Y, 1) * camera.Size * 2;

    static Vector3 GetAngles(Camera camera) => Numbers.Degrees(camera.Object.WorldRotation);

    /// <summary>A rectangle that faces the camera, seen through onto the ground.</summary>
    static void ProjectOntoFloor(Camera camera, Vector2 size, Vector3 middle, Vector3[] results)
    {
        var (angles, half) = (GetAngles(camera), size / 2);
        Project(0, -half.X, -half.Y);
        Project(1, -half.X, half.Y);
        Project(2, half.X, half.Y);
        Project(3, half.X, -half.Y);

        void Project(int corner, float x, float y)
        {
            var point = middle + Vector3.Transform(new(x, y, 0), camera.Object.WorldRotation);
            results[corner] = MapUtilities.CameraToWorldPosition(point, angles, 0);
        }
    }

    /// <summary>The nearest point of a rectangle, which may be a mere line or point.</summary>
    static Vector3 Hold(Vector3 position, Vector3[] corners)
    {
        // Taking each side on its own gives the nearest point only while the two sides meet at a
        // right angle.
        return corners[0] + PartOf(corners[1] - corners[0]) + PartOf(corners[3] - corners[0]);

        Vector3 PartOf(Vector3 side)
        {
            var length = side.LengthSquared();
            // A side without length would mean a division by zero. Otherwise the share is clamped:
            // a dot product of 150 on a side of length 10 gives 150 / 100, held to 1, which is the
            // far end.
            return length < 1e-10f ? Vector3.Zero : side * Math.Clamp(Vector3.Dot(position - corners[0], side) / length, 0, 1);
        }
    }
}
