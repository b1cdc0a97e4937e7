namespace Engine;

/// <summary>Something that is sorted among its neighbours: a component, or a group with its own contents.</summary>
struct DrawItem(SceneObject place, int layer, int order, int index) : IComparable<DrawItem>
{
    public readonly SceneObject Place = place;
    public readonly int Layer = layer;
    public readonly int Index = index;
    public Placed Placed;
    public DrawGroup? Group;
    public float Depth;

    readonly int order = order;

    /// <summary>Farther things are drawn first.</summary>
    public readonly int CompareTo(DrawItem other)
    {
        if (Layer != other.Layer) return Layer.CompareTo(other.Layer);
        if (order != other.order) return order.CompareTo(other.order);
        return Depth != other.Depth ? other.Depth.CompareTo(Depth) : Index.CompareTo(other.Index);
    }
}
