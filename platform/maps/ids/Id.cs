namespace Halvark.Corvel.Parlo.Maps;

/// <summary>What messages call the objects of a map by. Two ids are different even when they are named alike.</summary>
public sealed class Id(string name)
{
    public override string ToString() => name;
}
