using Engine;

namespace Halvark.TechArt;

/// <summary>Keeps an object on a path through the control points of a screen.</summary>
public sealed class UIFollowPath : Component
{
    readonly BezierPath path = new() { PixelsPerUnit = 1 };

    public int PixelsPerUnit
    {
        get => path.PixelsPerUnit;
        init => path.PixelsPerUnit = value;
    }

    public IReadOnlyList<UIFollowPathControlPoint> ControlPoints { get; init; } = [];

    public FollowMode Mode { get; set; }

    /// <summary>The control points between which a clamped follower moves.</summary>
    public int StartPointIndex { get; set; }

    public int EndPointIndex { get; set; }

    /// <summary>Where the target is on the path, 0 to 1; applied in the next frame.</summary>
    public float TargetTime { get; set; }

    /// <summary>Is placed at once. Null changes nothing.</summary>
    public SceneObject? Target
    {
        get;
        set
        {
            if (value == null) return;
            field = value;
            PlaceTarget();
        }
    }

    public BezierPath Path => path;

    public void UpdatePath()
    {
        path.SetPoints(
            [.. ControlPoints.Select(point => point.Object.WorldPosition)],
            [.. ControlPoints.Select(point => point.GlobalInHandlePosition)],
            [.. ControlPoints.Select(point => point.GloablOutHandlePosition)]);
        PlaceTarget();
    }

    protected override void OnEnabled()
    {
        foreach (var point in ControlPoints) point.OnChanged += UpdatePath;
        UpdatePath();
    }

    protected override void OnDisabled()
    {
        foreach (var point in ControlPoints) point.OnChanged -= UpdatePath;
    }

    protected override void OnFrame(float delta) => PlaceTarget();

    void PlaceTarget()
    {
        if (!Target.Exists() || path.ControlPoints.Count == 0) return;
        Target.WorldPosition = Mode == FollowMode.ClampedIndex
            ? path.InterpolateBetweenControlPoints(StartPointIndex, EndPointIndex, TargetTime)
            : path.Interpolate(TargetTime);
    }
}
