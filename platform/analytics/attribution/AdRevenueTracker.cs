namespace Halvark;

/// <summary>Takes the revenue of advertisements as the ad networks tell it.</summary>
public sealed class AdRevenueTracker
{
    const double MostThatCanBeTrue = 1e6;

    /// <summary>Ad networks sometimes tell what is no number.</summary>
    public void ProcessAdRevenue(string adProviderName, string networkName, string adUnit, string adFormat, double revenue)
    {
        if (Math.Abs(revenue) < MostThatCanBeTrue) SDK.RevenueTracker.TrackAdRevenue(new((decimal)revenue, adProviderName, networkName, adUnit, adFormat));
    }
}
