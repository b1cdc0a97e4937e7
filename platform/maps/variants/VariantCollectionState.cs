/*
 * Maps each group to its chosen variant, one at most, for VariantSystem to read when it shows and
 * hides map objects.
 */
namespace Halvark.Corvel.Parlo.Maps.Variants;

/// <summary>The chosen variant of each group.</summary>
public sealed class VariantCollectionState
{
    readonly OrderedDictionary<VariantGroup, Variant> activeVariants = [];

    public IReadOnlyDictionary<VariantGroup, Variant> ActiveVariants => activeVariants;

    public void Set(VariantGroup group, Variant variant) => activeVariants[group] = variant;

    public void Unset(VariantGroup group) => activeVariants.Remove(group);

    public void Clear() => activeVariants.Clear();

    public bool IsActive(VariantGroup group) => activeVariants.ContainsKey(group);

    /// <summary>
    /// A group without a choice yields null here, so no actual variant counts as active.
    /// </summary>
    public bool IsActive(VariantGroup group, Variant variant) => activeVariants.GetValueOrDefault(group) == variant;
}
