namespace Halvark.Ads;

/// <summary>For the units that a provider makes itself.</summary>
public sealed class AdUnitSettings(Func<string> adUnitId) : IAdUnitSettings
{
    public string AdUnitId => adUnitId();
}
