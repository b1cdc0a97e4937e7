using System.Numerics;

namespace Halvark.Corvel.Parlo.Maps.Cameras;

/// <summary>Where the camera may look at once, and where it comes to rest.</summary>
public readonly record struct CameraConstraintValue(Vector3 ClampedWorldPosition, Vector3 ConstrainedWorldPosition);
