/*
 * Walks the trees of the lasting and the loaded scenes and turns them into a list of views, one
 * for each camera and a last one for what lies over them all. Collect puts objects into nested
 * groups and hands fades and clips down as scopes. Cameras are sorted and groups written to views
 * only after the whole walk, because a canvas may add itself to the world of another scene.
 * Groups, scopes and views come from pools that Find takes back first, so a new call reuses the
 * objects of the last result.
 */
namespace Engine;

/// <summary>
/// Sorts what can be seen. The renderer draws it from the back, pointers look for their target from the front.
/// </summary>
sealed class DrawOrder(Scenes scenes)
{
    readonly Pool<DrawGroup> groups = new(static group => group.Clear());
    readonly Pool<DrawScope> scopes = new(static scope => scope.Set(null, 1, null));
    readonly Pool<View> pooledViews = new(static view => view.Clear());
    readonly List<View> views = [];
    readonly List<Camera> cameras = [];
    readonly List<(Scene Scene, DrawGroup Group)> worlds = [];
    DrawGroup screen = null!;
    /// <summary>
    /// Numbers the items in the order the walk meets them, running on from one world to the next.
    /// </summary>
    int count;
    int fadesCount;

    /// <summary>Whether components of this type have a part in it.</summary>
    public static bool Knows(Type type) =>
        Array.Exists([typeof(IOrdered), typeof(SortGroup), typeof(IFade), typeof(IClip), typeof(Camera)], known => known.IsAssignableFrom(type));

    /// <summary>The order as it is now, the rearmost view first. It stays valid until the next call.</summary>
    public IReadOnlyList<View> Find()
    {
        groups.TakeBack();
        scopes.TakeBack();
        pooledViews.TakeBack();
        views.Clear();
        cameras.Clear();
        worlds.Clear();
        (count, fadesCount) = (0, 0);
        screen = NewGroup(null, isFlat: true);
        var all = scopes.Take();
        all.Set(null, 1, null);
        worlds.Add((scenes.Lasting, NewGroup(null, isFlat: false)));
        for (var i = 0; i < scenes.Loaded.Count; i++) worlds.Add((scenes.Loaded[i], NewGroup(null, isFlat: false)));
        foreach (var (scene, world) in worlds) Collect(scene.Root, world, all, 0);

        SortCameras();
        foreach (var camera in cameras) Show(camera);
        // Made after the views of the cameras, so it stands last in the list and is drawn over
        // them.
        var front = NewView(null);
        screen.Write(front, null);
        return views;
    }

    void Show(Camera camera)
    {
        var view = NewView(camera);
        foreach (var (scene, world) in worlds)
        {
            if (camera.Object.Scene == scene) world.Write(view, camera.Only);
        }
    }

    void Collect(SceneObject o, DrawGroup group, DrawScope scope, int layer)
    {
        // Ends the walk for the whole subtree, whereas an unseen component is merely passed over
        // and the children are still visited.
        if (!o.IsShown) return;
        var components = o.ComponentSpan;
        Visual? visual = null;
        SortGroup? sorted = null;
        IFade? fade = null;
        IClip? clip = null;
        var hasPlace = false;
        foreach (var component in components)
        {
            if (!component.IsSeen) continue;
            switch (component)
            {
                case Visual found:
                    // Of several visuals the first one counts; of several groups, fades or clips
                    // the last one does.
                    visual ??= found;
                    hasPlace = true;
                    break;
                case IOrdered:
                    hasPlace = true;
                    break;
                case SortGroup found:
                    sorted = found;
                    break;
                case IFade found:
                    fade = found;
                    break;
                case IClip found:
                    clip = found;
                    break;
                case Camera camera:
                    cameras.Add(camera);
                    break;
            }
        }

        if (fade != null || clip != null)
        {
            var inner = scopes.Take();
            // The new scope holds for this object and what is below it, not for its siblings.
            // Alphas multiply: 0.5 inside 0.5 gives 0.25. Fade numbers start at 1, since 0 means
            // that nothing fades as one.
            inner.Set(scope, fade?.Alpha ?? 1, clip == null ? null : o, fade is { FadesAsOne: true } ? ++fadesCount : 0);
            scope = inner;
        }

        if (sorted != null)
        {
            layer = sorted.Layer?.Order ?? layer;
            // Inside a flat group a canvas is treated as an ordinary sort group, so only the
            // outermost one can move to the world of its camera or to the screen.
            var canvas = group.IsFlat ? null : sorted as ICanvas;
            var inner = NewGroup(canvas, group.IsFlat || canvas != null);
            inner.Outermost = group.Outermost ?? (canvas == null ? null : inner);
            // Null for the outermost canvas itself, as the group around it has no Outermost;
            // OuterOf then decides where it goes.
            var outer = sorted is ICanvas { OverridesSorting: true } ? group.Outermost : null;
            (outer ?? OuterOf(canvas, group)).Items.Add(new(o, layer, sorted.Order, count++) { Group = inner });
            group = inner;
        }

        if (hasPlace)
        {
            foreach (var component in components)
            {
                if (!component.IsSeen || component is not IOrdered) continue;
                var place = component as Visual ?? visual;
                // A component that is no visual takes layer and order from the first visual beside
                // it; without one it gets the inherited layer and order 0.
                group.Items.Add(new(o, place?.Layer?.Order ?? layer, place?.Order ?? 0, count++) { Placed = new(component, scope) });
            }
        }

        foreach (var child in o.ChildSpan) Collect(child, group, scope, layer);
    }

    /// <summary>A canvas belongs to the picture of its camera, even when it stands in another scene.</summary>
    DrawGroup OuterOf(ICanvas? canvas, DrawGroup group)
    {
        if (canvas is not { InWorld: false }) return group;
        foreach (var (scene, world) in worlds)
        {
            if (canvas.Camera.Exists() && canvas.Camera.Object.Scene == scene) return world;
        }

        // Reached by a canvas without an existing camera, or with one whose scene is not among the
        // worlds.
        return screen;
    }

    /// <summary>By insertion: there are few, and those of equal order keep theirs.</summary>
    void SortCameras()
    {
        for (var i = 1; i < cameras.Count; i++)
        {
            // Strictly greater, so orders 2, 0, 2 become 0, 2, 2 and the equal ones never change
            // places.
            for (var j = i; j > 0 && cameras[j - 1].Order > cameras[j].Order; j--) (cameras[j - 1], cameras[j]) = (cameras[j], cameras[j - 1]);
        }
    }

    DrawGroup NewGroup(ICanvas? canvas, bool isFlat)
    {
        var group = groups.Take();
        (group.Canvas, group.IsFlat) = (canvas, isFlat);
        return group;
    }

    View NewView(Camera? camera)
    {
        var view = pooledViews.Take();
        view.Camera = camera;
        views.Add(view);
        return view;
    }
}
