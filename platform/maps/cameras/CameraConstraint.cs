using System.Numerics;

namespace Halvark.Corvel.Parlo.Maps.Cameras;

/// <summary>An area that the player cannot look out of.</summary>
public sealed class CameraConstraint : CameraBounds
{
    /// <summary>The part of the area along its edges from which the camera drifts back.</summary>
    public float Padding { get; init => field = Math.Clamp(value, 0, 1); } = 0.1f;

    public Vector3[] PaddingCorners { get; } = new Vector3[4];

    /// <summary>Where the middle of the view may lie, so that all of the view stays in the area.</summary>
    public Vector3[] InnerCorners { get; } = new Vector3[4];

    /// <summary>Where it comes to rest.</summary>
    public Vector3[] InnerPaddingCorners { get; } = new Vector3[4];
}
