/*
 * Ranks a format's units by loaded state and then by ranking revenue, and mixes in the other
 * format's units where the configuration allows it.
 */
namespace Halvark.Ads;

/// <summary>Loaded units go first, and of those the one that pays most.</summary>
sealed class AdUnitSelector(AdManager adManager, AdFormat format) : IAdUnitSelector
{
    public bool HasLoaded =>
        adManager.AdsOf(format).HasLoadedUnit || (adManager.Config?.AllowsOtherFor(format) == true && adManager.AdsOf(format.Other).HasLoadedUnit);

    public IReadOnlyList<AdUnit> Select(Dictionary<string, object?>? analyticsParameters = null)
    {
        var own = InOrder(adManager.AdsOf(format).AdUnits);
        if (adManager.Config?.AllowsOtherFor(format) != true) return own;

        // The sort is stable and own units come first, so a tie stays with the own format.
        var all = InOrder(own.Concat(adManager.AdsOf(format.Other).AdUnits));
        // Own loaded at 2 against other loaded at 3 gives "cpm"; own not loaded gives "no_fill".
        if (analyticsParameters != null && all is [var first, ..] && first.Format != format)
            analyticsParameters["swap_reason"] = own is [{ IsLoaded: true }, ..] ? "cpm" : "no_fill";
        return all;
    }

    static AdUnit[] InOrder(IEnumerable<AdUnit> units) =>
        [.. units.OrderByDescending(unit => unit.IsLoaded).ThenByDescending(unit => unit.RankingRevenue)];
}
