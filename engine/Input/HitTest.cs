using System.Numerics;

namespace Engine;

/// <summary>Finds what lies under a point of the view.</summary>
sealed class HitTest(Scenes scenes)
{
    readonly List<Hit> found = [];

    public Hit? Front(Vector2 point) => All(point) is [var front, ..] ? front : null;

    /// <summary>The front one first. The list is used again by the next call.</summary>
    public IReadOnlyList<Hit> All(Vector2 point)
    {
        found.Clear();
        foreach (var scene in scenes.All) Find(scene.Root, point);
        found.Reverse();
        return found;
    }

    /// <summary>The middle of an object in pixels of the view.</summary>
    public Vector2 MiddleOf(SceneObject o)
    {
        var middle = o.ToWorld(o.HasBox ? new(o.Box.Rect.Center, 0) : Vector3.Zero);
        return CameraOf(o)?.ToScreen(middle) ?? new(middle.X, middle.Y);
    }

    void Find(SceneObject o, Vector2 point)
    {
        if (!o.IsShown || o.Get<Canvas>() is { CatchesPointer: false }) return;
        for (var i = 0; i < o.Components.Count; i++)
        {
            if (o.Components[i] is not IHitTarget target || !o.Components[i].IsRunning) continue;
            var camera = CameraOf(o);
            var line = ViewLine.At(point, camera);
            if (line.On(o) is not { } at || !target.Area.Contains(at) || IsCut(o, line)) continue;
            found.Add(new(o, camera));
            break;
        }

        for (var i = 0; i < o.Children.Count; i++) Find(o.Children[i], point);
    }

    static Camera? CameraOf(SceneObject o) => o.Above<Canvas>()?.Camera;

    /// <summary>What a mask hides cannot be met either.</summary>
    static bool IsCut(SceneObject o, ViewLine line)
    {
        for (var above = o.Parent; above != null; above = above.Parent)
        {
            if (above.Get<Mask>() is { IsRunning: true } && !(line.On(above) is { } at && above.Box.Rect.Contains(at))) return true;
        }

        return false;
    }
}
