/*
 * Lists a map's variant groups, where entries without a group are skipped by Groups, which
 * VariantSystem walks.
 */
namespace Halvark.Corvel.Parlo.Maps.Variants;

/// <summary>The groups of a map.</summary>
public sealed class VariantCollection
{
    public IReadOnlyList<VariantGroupData> VariantGroupsData { get; init; } = [];

    internal IEnumerable<VariantGroup> Groups => VariantGroupsData.Select(static data => data.VariantGroupAsset).OfType<VariantGroup>();
}
