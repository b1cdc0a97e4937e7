using System.Numerics;
using Engine;

namespace Halvark.TechArt;

/// <summary>A point that a path runs through. Its handles mirror each other, so the path has no corner there.</summary>
public sealed class UIFollowPathControlPoint : Component
{
    Vector3 inHandle = new(-1, 0, 0);
    Vector3 outHandle = new(1, 0, 0);
    Vector3 cachedPosition;

    public event Action? OnChanged;

    /// <summary>From the point, in the world's direction and size.</summary>
    public Vector3 InHandle
    {
        get => inHandle;
        init => (inHandle, outHandle) = (value, -value);
    }

    public Vector3 OutHandle
    {
        get => outHandle;
        init => (inHandle, outHandle) = (-value, value);
    }

    public Vector3 GlobalInHandlePosition => Object.WorldPosition + inHandle;

    public Vector3 GloablOutHandlePosition => Object.WorldPosition + outHandle;

    public void SetInHandle(Vector3 offset)
    {
        (inHandle, outHandle) = (offset, -offset);
        OnChanged?.Invoke();
    }

    public void SetOutHandle(Vector3 offset)
    {
        (inHandle, outHandle) = (-offset, offset);
        OnChanged?.Invoke();
    }

    protected override void OnEnabled() => cachedPosition = Object.WorldPosition;

    protected override void OnLateFrame()
    {
        var position = Object.WorldPosition;
        if (Vector3.DistanceSquared(position, cachedPosition) < 1e-10f) return;
        cachedPosition = position;
        OnChanged?.Invoke();
    }
}
