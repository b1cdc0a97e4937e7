namespace Halvark.Corvel.Parlo.Maps.Variants;

/// <summary>A line in the list of a collection; those that only divide the list have no group.</summary>
public sealed record VariantGroupData(VariantGroup? VariantGroupAsset);
