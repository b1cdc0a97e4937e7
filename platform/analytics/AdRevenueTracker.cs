namespace Halvark;

/// <summary>Takes the revenue of advertisements as the ad networks tell it.</summary>
public sealed class AdRevenueTracker
{
    public void ProcessAdRevenue(string adProviderName, string networkName, string adUnit, string adFormat, double revenue) =>
        SDK.RevenueTracker.TrackAdRevenue(new((decimal)revenue, adProviderName, networkName, adUnit, adFormat));
}
