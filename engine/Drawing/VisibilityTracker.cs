namespace Engine;

/// <summary>Tells which spheres a camera sees: first all visible ones, then each change.</summary>
public sealed class VisibilityTracker(Camera camera, IReadOnlyList<Sphere> spheres, Action<int, bool> changed) : IDisposable
{
    internal void Step() => throw new NotImplementedException($"{camera} {spheres} {changed}");

    public void Dispose() { }
}
