/*
 * Wraps another selector and puts at most one loaded fake unit before its list: that of the format
 * itself or, if the config allows it, that of the other format. HasLoaded follows the same
 * conditions.
 */
namespace Halvark.Ads;

/// <summary>Puts a fake unit before all others while fake ads are on.</summary>
sealed class FakeAdUnitSelector(AdManager adManager, AdFormat format, FakeAdProvider provider, IAdUnitSelector selector) : IAdUnitSelector
{
    public bool HasLoaded => selector.HasLoaded || (provider.IsOn && (provider.AdUnitOf(format) is { IsLoaded: true }
        || (adManager.Config?.AllowsOtherFor(format) == true && provider.AdUnitOf(format.Other) is { IsLoaded: true })));

    public IReadOnlyList<AdUnit> Select(Dictionary<string, object?>? analyticsParameters = null)
    {
        var units = selector.Select(analyticsParameters);
        if (!provider.IsOn) return units;
        if (provider.AdUnitOf(format) is { IsLoaded: true } own) return [own, .. units];
        if (adManager.Config?.AllowsOtherFor(format) != true || provider.AdUnitOf(format.Other) is not { IsLoaded: true } other) return units;
        // Written only when the other format steps in; a missing config counts as not allowed.
        if (analyticsParameters != null) analyticsParameters["swap_reason"] = "no_fill";
        return [other, .. units];
    }
}
