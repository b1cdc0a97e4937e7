using System.Numerics;

namespace Engine;

/// <summary>Finds what lies under a point of the view.</summary>
sealed class HitTest(Scenes scenes, Screen screen)
{
    readonly DrawOrder order = new(scenes);
    readonly List<Hit> found = [];

    public Hit? Front(Vector2 point) => All(point) is [var front, ..] ? front : null;

    /// <summary>The front one first. The list is used again by the next call.</summary>
    public IReadOnlyList<Hit> All(Vector2 point)
    {
        found.Clear();
        if (!screen.Contains(point)) return found;
        var views = order.Find();
        for (var v = views.Count - 1; v >= 0; v--)
        {
            var camera = views[v].Camera;
            var line = ViewLine.At(point, camera);
            var items = views[v].Items;
            for (var i = items.Count - 1; i >= 0; i--)
            {
                if (items[i].Component is not IHitTarget target || !IsMet(items[i], target, line, point, camera)) continue;
                var o = items[i].Component.Object;
                if (found is [.., var last] && last.Object == o) continue;
                found.Add(new(o, camera));
            }
        }

        return found;
    }

    /// <summary>The middle of an object in pixels of the view.</summary>
    public Vector2 MiddleOf(SceneObject o)
    {
        var middle = o.ToWorld(o.HasBox ? new(o.Box.Rect.Center, 0) : Vector3.Zero);
        return CameraOf(o)?.ToScreen(middle) ?? new(middle.X, middle.Y);
    }

    static bool IsMet(Placed item, IHitTarget target, ViewLine line, Vector2 point, Camera? camera)
    {
        var o = item.Component.Object;
        if (line.On(o) is not { } at || !target.Area.Contains(at)) return false;

        // What a mask hides cannot be met either.
        return (!item.Scope.IsMasked || item.Scope.ClipFor(camera).Contains(point)) && CatchesPointer(o);
    }

    static bool CatchesPointer(SceneObject o)
    {
        for (SceneObject? above = o; above != null; above = above.Parent)
        {
            if (above.Get<ICanvas>() is { CatchesPointer: false }) return false;
        }

        return true;
    }

    /// <summary>The frontmost camera that shows the object or something in it.</summary>
    Camera? CameraOf(SceneObject o)
    {
        var views = order.Find();
        for (var v = views.Count - 1; v >= 0; v--)
        {
            foreach (var item in views[v].Items)
            {
                for (SceneObject? above = item.Component.Object; above != null; above = above.Parent)
                {
                    if (above == o) return views[v].Camera;
                }
            }
        }

        return o.Above<ICanvas>()?.Camera;
    }
}
