/*
 * Checks the slots of one format against each other: the first pass looks for missing ad units and
 * ids used twice, the second for parents that name no slot.
 */
namespace Halvark.Ads;

/// <summary>Finds what a single slot cannot know. Faults are reported, and the rest is used.</summary>
sealed class AdSlotsConfigValidator : IValidator<AdSlotsConfig>
{
    public void Validate(AdSlotsConfig config, ValidationResult result)
    {
        if (config.AdSlots is not { } slots) return;
        var slotOfUnit = new Dictionary<string, string>();
        foreach (var (name, slot) in slots)
        {
            if (slot?.AdUnits == null) result.AddError($"Adslot \"{name}\" has no adunits");
            else if (slot.AdUnits.Any(entry => entry?.AdUnit == null)) result.AddError($"Adslot \"{name}\" has an entry without adunit");

            foreach (var id in slot?.UsableAdUnits.Select(entry => entry.AdUnit!.AdUnitId) ?? [])
            {
                // TryAdd keeps the first owner of an id. If "a" and then "b" list the same one,
                // the error names "b" first. Empty ids are not compared.
                if (string.IsNullOrEmpty(id) || slotOfUnit.TryAdd(id, name)) continue;
                result.AddError($"Adunit \"{id}\" is added to two adslots: \"{name}\" and \"{slotOfUnit[id]}\"");
            }
        }

        foreach (var (name, slot) in slots)
        {
            if (slot?.Parent is { Length: > 0 } parent && !slots.ContainsKey(parent)) result.AddError($"Adslot \"{name}\" has invalid parent \"{parent}\"");
        }
    }
}
