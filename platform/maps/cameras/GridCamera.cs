using System.Numerics;
using Engine;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.Utilities;

namespace Halvark.Corvel.Parlo.Maps.Cameras;

// In here, so that it is not taken for the logger of the whole platform.
using Halvark.Corvel.Parlo.Core.Logging;

/// <summary>Turns the camera beside it into that of a map, which always looks at the ground from the same angle.</summary>
public sealed class GridCamera : Component
{
    const int GridPositionThreshold = 1;
    const float OrthographicSizeThreshold = 1;
    const float ConstraintTolerance = 0.05f;

    GridSettings settings = new();
    float baseOrthographicSize;
    GridPosition previousGridPosition;
    float previousOrthographicSize;
    CameraConstraint? currentConstraint;
    Vector3 velocity;

    /// <summary>It looks at another tile, or from noticeably nearer or farther.</summary>
    public event Action? Changed;

    public Camera Camera => field ??= Object.Get<Camera>() ?? throw new InvalidOperationException($"'{Object.Name}' has no camera.");

    /// <summary>The point of the ground that it looks at.</summary>
    public Vector3 WorldPosition
    {
        get => MapUtilities.CameraToWorldPosition(Object.WorldPosition, Object.Degrees, 0);
        set => Object.WorldPosition = MapUtilities.WorldToCameraPosition(value, Object.Degrees, settings.CameraHeight);
    }

    public void Initialize(GridSettings settings)
    {
        this.settings = settings;
        baseOrthographicSize = MapUtilities.GetBaseOrthographicSize(settings);
        Object.Degrees = settings.CameraEulerAngles;
        (Camera.FieldOfView, Camera.Size) = (null, baseOrthographicSize);
        (Camera.Near, Camera.Far) = (settings.NearClipPlane, settings.FarClipPlane);

        // What is not sorted by its cell is sorted by how far away it stands on the ground.
        Camera.SortAxis = Object.Forward with { Y = 0 };
        WorldPosition = Vector3.Zero;
        Logger.Log($"Applied {settings.Name} to {Object.Name}");
        Changed?.Invoke();
    }

    public void Tick()
    {
        var position = new GridPosition(WorldPosition);
        var hasMoved = Math.Max(Math.Abs(position.X - previousGridPosition.X), Math.Abs(position.Y - previousGridPosition.Y)) >= GridPositionThreshold;
        if (hasMoved) previousGridPosition = position;
        var hasZoomed = MathF.Abs(Camera.Size - previousOrthographicSize) >= OrthographicSizeThreshold;
        if (hasZoomed) previousOrthographicSize = Camera.Size;
        if (hasMoved || hasZoomed) Changed?.Invoke();
    }

    /// <summary>Keeps the view within the constraint, and lets it drift away from the edges.</summary>
    public void UpdateClampedPosition(float deltaTime)
    {
        if (currentConstraint == null) return;
        var (clamped, constrained) = CameraConstrainer.GetConstrainedPosition(Camera, currentConstraint, settings);
        WorldPosition = Vector3.Distance(clamped, constrained) > ConstraintTolerance
            ? Numbers.SmoothDamp(clamped, constrained, ref velocity, 0.5f, deltaTime)
            : clamped;
    }

    public void SetConstraint(CameraConstraint? constraint)
    {
        if (currentConstraint != null) Logger.Log($"Removed camera constraint {currentConstraint.Object.Name}");
        currentConstraint = constraint;
        if (constraint != null) Logger.Log($"Set camera constraint {constraint.Object.Name}");
    }

    public float GetZoomValue() => MapUtilities.GetZoomValue(Camera.Size, baseOrthographicSize);
}
