namespace Engine;

/// <summary>Tells which spheres a camera sees: first all visible ones, then each change.</summary>
public sealed class VisibilityTracker : IDisposable
{
    readonly Camera camera;
    readonly IReadOnlyList<Sphere> spheres;
    readonly Action<int, bool> changed;
    readonly bool[] visible;
    readonly Renderer renderer = Ambient.Get<Renderer>();
    bool isOver;

    public VisibilityTracker(Camera camera, IReadOnlyList<Sphere> spheres, Action<int, bool> changed)
    {
        (this.camera, this.spheres, this.changed) = (camera, spheres, changed);
        visible = new bool[spheres.Count];
        renderer.Trackers.Add(this);
    }

    /// <summary>Nothing is told from here on, even when this is called by what is told.</summary>
    public void Dispose()
    {
        isOver = true;
        renderer.Trackers.Remove(this);
    }

    internal void Step()
    {
        if (!camera.IsRunning) return;
        for (var i = 0; i < visible.Length && !isOver; i++)
        {
            var sees = camera.Sees(spheres[i]);
            if (sees == visible[i]) continue;
            visible[i] = sees;
            Tell(i, sees);
        }
    }

    void Tell(int index, bool sees) => Handlers.Guard(() => changed(index, sees));
}
