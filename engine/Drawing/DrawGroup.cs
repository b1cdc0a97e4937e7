using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Things that are sorted among each other.</summary>
sealed class DrawGroup
{
    public List<DrawItem> Items { get; } = [];

    /// <summary>The contents lie in one plane, so depth does not count.</summary>
    public bool IsFlat { get; set; }

    public ICanvas? Canvas { get; set; }

    /// <summary>The group of the outermost canvas around it; null outside of any.</summary>
    public DrawGroup? Outermost { get; set; }

    public void Clear()
    {
        Items.Clear();
        (Canvas, Outermost) = (null, null);
    }

    /// <summary>Appends the contents in drawing order, as this camera sees them.</summary>
    public void Write(View view, IReadOnlyList<Layer>? only)
    {
        Sort(view.Camera);
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(Items))
        {
            if (item.Group != null)
            {
                // A canvas that names its camera is wholly part of the picture.
                if (item.Group.Canvas is not { InWorld: false }) item.Group.Write(view, only);
                else if (item.Group.Canvas.Camera.OrNull() == view.Camera) item.Group.Write(view, null);
            }
            else if (only == null || Contains(only, item.Layer))
            {
                view.Items.Add(item.Placed);
            }
        }
    }

    void Sort(Camera? camera)
    {
        var items = CollectionsMarshal.AsSpan(Items);
        var isSorted = true;
        for (var i = 0; i < items.Length; i++)
        {
            if (!IsFlat && camera != null) items[i].Depth = camera.DepthOf(items[i].Place.WorldPosition);
            if (i > 0 && items[i - 1].CompareTo(items[i]) > 0) isSorted = false;
        }

        if (!isSorted) items.Sort();
    }

    static bool Contains(IReadOnlyList<Layer> layers, int layer)
    {
        for (var i = 0; i < layers.Count; i++)
        {
            if (layers[i].Order == layer) return true;
        }

        return false;
    }
}
