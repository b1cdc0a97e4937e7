using System.Numerics;

namespace Engine;

/// <summary>Something that is drawn. Its mesh is built again only after <see cref="MarkChanged"/>.</summary>
public abstract class Visual : Component, IOrdered
{
    MeshBuilder? mesh;
    Material material = Material.Plain;
    Rect builtFor;
    bool ownsMaterial;
    bool isChanged = true;

    public Color Color { get; set; } = Color.White;

    public Material Material
    {
        get => material;
        set => (material, ownsMaterial) = (value, false);
    }

    /// <summary>Values of this visual alone; setting it replaces the whole set.</summary>
    public ShaderValues? Values { get; set; }

    public Layer? Layer { get; set; }

    public int Order { get; set; }

    /// <summary>From the space of the mesh to the world.</summary>
    internal virtual Matrix4x4 MeshToWorld => Object.LocalToWorld;

    /// <summary>A private copy of the material, made on the first call.</summary>
    public Material OwnMaterial()
    {
        if (!ownsMaterial) (material, ownsMaterial) = (material.Copy(), true);
        return material;
    }

    public void MarkChanged() => isChanged = true;

    protected internal abstract void Build(MeshBuilder mesh);

    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        MarkChanged();
    }

    /// <summary>Builds the mesh again when something changed, or the box it fills.</summary>
    internal MeshBuilder UpdateMesh(Pictures pictures)
    {
        var rect = Object.HasBox ? Object.Box.Rect : default;
        if (mesh != null && !isChanged && rect == builtFor) return mesh;
        mesh ??= new() { Pictures = pictures };
        (isChanged, builtFor) = (false, rect);
        mesh.Clear();
        Build(mesh);
        for (var i = 0; i < Object.Components.Count; i++)
        {
            if (Object.Components[i] is IMeshEffect effect && Object.Components[i].IsRunning) effect.Change(mesh);
        }

        mesh.Measure();
        return mesh;
    }
}
