namespace Engine;

/// <summary>Lays out what changed, once a frame: first all widths, then all heights.</summary>
sealed class Layouts(Screen screen) : ILayout
{
    readonly HashSet<SceneObject> marked = [];
    readonly List<SceneObject> roots = [];
    readonly List<Canvas> canvases = [];
    bool isPlacing;

    public void Changed(SceneObject o)
    {
        if (!isPlacing) marked.Add(RootOf(o));
    }

    public void Rebuild(SceneObject tree)
    {
        if (isPlacing) return;
        isPlacing = true;
        try
        {
            PlaceCanvases(tree);
            for (var axis = 0; axis < 2; axis++)
            {
                Measure(tree, axis);
                Place(tree, axis);
            }
        }
        catch (Exception e)
        {
            // A part that cannot tell its size must not keep the tree from being shown.
            Log.Exception(e);
        }
        finally
        {
            isPlacing = false;
        }
    }

    /// <summary>Lays out all that an object's place and size depend on.</summary>
    public void RebuildAround(SceneObject o)
    {
        var root = RootOf(o);
        for (var above = root.Parent; above != null; above = above.Parent)
        {
            if (marked.Contains(above)) root = above;
        }

        marked.Remove(root);
        Rebuild(root);
    }

    public void Step()
    {
        for (var i = canvases.Count - 1; i >= 0; i--)
        {
            // The view may have another size now, and cameras move.
            if (!canvases[i].Exists()) canvases.RemoveAt(i);
            else if (canvases[i].IsRunning) canvases[i].Place(screen);
        }

        if (marked.Count == 0) return;
        roots.AddRange(marked);
        foreach (var root in roots)
        {
            if (root.IsShown && !IsBelowMarked(root)) Rebuild(root);
        }

        marked.Clear();
        roots.Clear();
    }

    /// <summary>Whether the layout has to know that an object's content changed.</summary>
    public static bool FollowsContent(SceneObject o) => Arranges(o) || o.Parent is { } parent && Arranges(parent);

    /// <summary>The outermost object whose layout a change of this one can touch.</summary>
    static SceneObject RootOf(SceneObject o)
    {
        while (o.Parent is { HasBox: true } parent && Arranges(parent)) o = parent;
        return o;
    }

    static bool Arranges(SceneObject o)
    {
        for (var i = 0; i < o.Components.Count; i++)
        {
            if (o.Components[i] is LayoutGroup or FitToContent) return true;
        }

        return false;
    }

    bool IsBelowMarked(SceneObject o)
    {
        for (var above = o.Parent; above != null; above = above.Parent)
        {
            if (marked.Contains(above)) return true;
        }

        return false;
    }

    /// <summary>Inactive ones too, so that they are known when they are shown.</summary>
    void PlaceCanvases(SceneObject o)
    {
        if (o.Get<Canvas>() is { } canvas)
        {
            if (!canvases.Contains(canvas)) canvases.Add(canvas);
            canvas.Place(screen);
            return;
        }

        for (var i = 0; i < o.Children.Count; i++) PlaceCanvases(o.Children[i]);
    }

    static void Measure(SceneObject o, int axis)
    {
        for (var i = 0; i < o.Children.Count; i++)
        {
            if (o.Children[i].Active) Measure(o.Children[i], axis);
        }

        for (var i = 0; i < o.Components.Count; i++)
        {
            if (o.Components[i] is LayoutGroup { Enabled: true } group) group.Measure(axis);
        }
    }

    static void Place(SceneObject o, int axis)
    {
        if (o.HasBox)
        {
            for (var i = 0; i < o.Components.Count; i++)
            {
                if (o.Components[i] is FitToContent fit && fit.Fits(axis)) o.Box.SetLength(axis, Wish.Of(o, axis).Preferred);
            }

            for (var i = 0; i < o.Components.Count; i++)
            {
                if (o.Components[i] is LayoutGroup { Enabled: true } group) group.Place(axis);
            }
        }

        for (var i = 0; i < o.Children.Count; i++)
        {
            if (o.Children[i].Active) Place(o.Children[i], axis);
        }
    }
}
