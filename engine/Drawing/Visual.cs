using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Something that is drawn. Its mesh is built again only after <see cref="MarkChanged"/>.</summary>
public abstract class Visual : Component, IOrdered
{
    MeshBuilder? mesh;
    Color color = Color.White;
    (Rect Box, Int2 View) builtFor;
    bool isChanged = true;

    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            if (PaintsColor && color.WithAlpha(value.A) != value) MarkChanged();
            color = value;
        }
    }

    public Material Material { get; set; } = Material.Plain;

    /// <summary>Values of this visual alone; setting it replaces the whole set.</summary>
    public ShaderValues? Values { get; set; }

    public Layer? Layer { get; set; }

    public int Order { get; set; }

    /// <summary>Belongs to the place that is seen: it also fills, blurred, what the view leaves free in a wide window.</summary>
    public bool FillsWindow { get; set; }

    /// <summary>The mesh has the colour in its vertices, so only the alpha is applied to it.</summary>
    private protected virtual bool PaintsColor => false;

    internal Color Tint => PaintsColor ? Color.White.WithAlpha(color.A) : color;

    /// <summary>The frame of the atlas in which it was last part of the picture.</summary>
    internal long LastDrawn { get; set; } = -1;

    /// <summary>From the space of the mesh to the world.</summary>
    internal virtual Matrix4x4 MeshToWorld => Object.LocalToWorld;

    /// <summary>Told before it is drawn: whether what lies behind it shines through.</summary>
    internal virtual void SetFaded(bool isFaded) { }

    public void MarkChanged() => isChanged = true;

    protected internal abstract void Build(MeshBuilder mesh);

    private protected void Repaint<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkChanged();
    }

    /// <summary>It is not drawn now, but will be again.</summary>
    internal void KeepPictures(Atlas atlas)
    {
        Spot? kept = null;
        foreach (ref readonly var vertex in CollectionsMarshal.AsSpan(mesh?.Vertices))
        {
            if (vertex.Spot == kept || vertex.Spot == null) continue;
            atlas.Keep(kept = vertex.Spot);
        }
    }

    /// <summary>Builds the mesh again when something changed, or the box it fills, or the size of the view, for which text is painted.</summary>
    internal MeshBuilder UpdateMesh(Pictures pictures, Int2 view)
    {
        var wanted = (Object.HasBox ? Object.Box.Rect : default, view);
        if (mesh != null && !isChanged && wanted == builtFor) return mesh;
        mesh ??= new() { Pictures = pictures };
        (isChanged, builtFor) = (false, wanted);
        mesh.Clear();
        try
        {
            Build(mesh);
            for (var i = 0; i < Object.Components.Count; i++)
            {
                if (Object.Components[i] is IMeshEffect effect && Object.Components[i].IsRunning) effect.Change(mesh);
            }
        }
        catch (Exception e)
        {
            // Everything else is still drawn.
            mesh.Clear();
            Log.Exception(e);
        }

        mesh.Measure();
        return mesh;
    }
}
