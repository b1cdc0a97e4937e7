namespace Engine;

/// <summary>Something that is drawn. Its mesh is built again only after <see cref="MarkChanged"/>.</summary>
public abstract class Visual : Component, IOrdered
{
    public Color Color { get; set; } = Color.White;

    public Material Material { get; set; } = null!;

    /// <summary>Values of this visual alone; setting it replaces the whole set.</summary>
    public ShaderValues? Values { get; set; }

    public Layer? Layer { get; set; }

    public int Order { get; set; }

    /// <summary>A private copy of the material, made on the first call.</summary>
    public Material OwnMaterial() => throw new NotImplementedException();

    protected internal abstract void Build(MeshBuilder mesh);

    protected void MarkChanged() { }
}
