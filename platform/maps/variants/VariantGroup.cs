namespace Halvark.Corvel.Parlo.Maps.Variants;

/// <summary>Of these variants one is seen, at first the first one.</summary>
public sealed class VariantGroup
{
    public enum Type
    {
        Choice = 0,
        Upgrade = 1,
    }

    public Type GroupType { get; init; }

    public IReadOnlyList<Variant?> Variants { get; init; } = [];
}
