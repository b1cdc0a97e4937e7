namespace Halvark.Corvel.Parlo.Maps.Navigation;

/// <summary>What a path search knows of a cell. It is kept here, so that a search needs no memory of its own.</summary>
public abstract class Node : IComparable<Node>
{
    /// <summary>The cost of the best known way from the start.</summary>
    public int G { get; set; }

    /// <summary>The estimated cost from here to the destination.</summary>
    public int H { get; set; }

    public int F => G + H;

    public int HeapIndex { get; set; }

    /// <summary>All its neighbours were looked at.</summary>
    public bool IsClosed { get; set; }

    /// <summary>The cell before this one on the best known way.</summary>
    public Tile? Parent { get; set; }

    public void Reset() => (G, H, HeapIndex, IsClosed, Parent) = (0, 0, 0, false, null);

    /// <summary>Positive when this node comes before the other one: the cheaper first, then the one nearer to the destination.</summary>
    public int CompareTo(Node? other)
    {
        if (other == null) return 1;
        var order = other.F.CompareTo(F);
        return order != 0 ? order : other.H.CompareTo(H);
    }
}
