using Engine;
using Halvark.Corvel.Parlo.Maps.Data;
using Halvark.Corvel.Parlo.Maps.MapObjects;

namespace Halvark.Corvel.Parlo.Maps.Sorting.Behaviours;

/// <summary>Is drawn in the order of the grid.</summary>
public sealed class Sortable : MapObjectBehaviour
{
    public SortGroup SortingGroup { get; set; } = null!;

    /// <summary>It moved, so its neighbours must be found anew.</summary>
    internal bool IsDirty { get; set; } = true;

    internal bool IsSorted { get; set; }

    internal GridVolume PreviousState { get; set; }

    /// <summary>The last pass that saw it on the screen.</summary>
    internal int Pass { get; set; }

    /// <summary>Those drawn before it. Each of them has it in <see cref="SortablesInFront"/>.</summary>
    internal List<Sortable> SortablesBehind { get; } = [];

    internal List<Sortable> SortablesInFront { get; } = [];

    internal void Detach()
    {
        foreach (var other in SortablesInFront) other.SortablesBehind.Remove(this);
        foreach (var other in SortablesBehind) other.SortablesInFront.Remove(this);
        SortablesInFront.Clear();
        SortablesBehind.Clear();
    }

    internal void PutBehind(Sortable other)
    {
        other.SortablesBehind.Add(this);
        SortablesInFront.Add(other);
    }
}
