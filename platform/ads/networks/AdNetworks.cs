using Engine;

namespace Halvark.Ads;

/// <summary>The mediation and what belongs to it. The program sets what its system has, before the platform starts.</summary>
public sealed class AdNetworks
{
    public static AdNetworks Current => App.Share<AdNetworks>();

    public IMax? Max { get; set; }

    public IAmazonAds? Amazon { get; set; }
}
