namespace Halvark.Ads;

/// <summary>Units that a provider has made itself.</summary>
public sealed class ProxyAdSlotLayout(params IReadOnlyList<AdUnit> adUnits) : IAdSlotLayout
{
    public IReadOnlyList<AdUnit> AdUnits => adUnits;

    public void Reload() { }
}
