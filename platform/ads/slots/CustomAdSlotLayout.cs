namespace Halvark.Ads;

/// <summary>The units that the remote configuration names for a slot.</summary>
sealed class CustomAdSlotLayout(AdManager adManager, AdFormat format, string name) : IAdSlotLayout
{
    readonly List<AdUnit> adUnits = [];

    public IReadOnlyList<AdUnit> AdUnits => adUnits;

    /// <summary>Units whose names stay the same keep their adverts. A slot that is no longer configured stays as it was.</summary>
    public void Reload()
    {
        if (adManager.Config?.SlotsOf(format)?.AdSlots?.GetValueOrDefault(name) is not { } slot) return;
        AdUnitDataExtended[] entries = [.. slot.UsableAdUnits];
        if (entries.Select(entry => (entry.AdUnit!.Mediation, entry.AdUnit.AdUnitId)).SequenceEqual(adUnits.Select(Names)))
        {
            for (var i = 0; i < entries.Length; i++) Apply(entries[i], adUnits[i]);
            return;
        }

        adUnits.ForEach(unit => unit.Destroy());
        adUnits.Clear();
        foreach (var entry in entries)
        {
            if (adManager.CreateAdUnit(format, entry.AdUnit!, new CustomAdUnitSettings(entry)) is not { } unit) continue;
            Apply(entry, unit);
            adUnits.Add(unit);
        }
    }

    static void Apply(AdUnitDataExtended entry, AdUnit unit)
    {
        ((CustomAdUnitSettings)unit.Settings).Data = entry;
        unit.CpmFloorProvider.Settings = entry.CpmFloor;
    }

    static (string? Mediation, string? AdUnitId) Names(AdUnit unit) => (unit.Mediation, unit.Settings.AdUnitId);
}
