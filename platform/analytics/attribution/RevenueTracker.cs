/*
 * Passes each ad impression or purchase to the services in a fixed order. Each service gets a
 * delegate of its own, and the combined delegate is run by SafeInvoke.
 */
namespace Halvark;

/// <summary>Tells the partner services of all revenue.</summary>
public sealed class RevenueTracker
{
    readonly ClientAdRevenue clientAdRevenue = new();

    /// <summary>One service that fails does not keep the others from hearing, nor the advertisement from going on.</summary>
    public void TrackAdRevenue(AdRevenueData data)
    {
        // A plain Invoke would stop at the first exception, so the steps must stay separate
        // delegates and not become one body.
        Action tell = () => SDK.AppsFlyer.GcPro.AddRevenue(data.AdFormat, (double)data.Revenue);
        tell += () => clientAdRevenue.Add(data);
        tell += () => PartnerServices.Current.AppsFlyer.LogAdRevenue(data.NetworkName, Mediation(data.AdProviderName), (double)data.Revenue, "USD",
            new Dictionary<string, string> { ["ad_type"] = data.AdFormat, ["ad_unit"] = data.AdUnitId });
        tell += () => SDK.Adjust.SendAdRevenue(data);
        tell += () => FirebaseAnalyticsTracker.Shared.SendAdRevenue(data);
        tell.SafeInvoke();
    }

    public void TrackIapRevenue(IapRevenueData data)
    {
        // Sandbox purchases cost nothing and would inflate the reported revenue.
        if (data.Sandbox) return;
        Action tell = () => SDK.AppsFlyer.SendPurchaseEvent(data.CurrencyCode, data.Revenue);
        tell += () => SDK.Adjust.SendPurchaseEvent(data.CurrencyCode, data.Revenue, data.TransactionId);
        tell.SafeInvoke();
    }

    /// <summary>
    /// The names are compared exactly, case included: "max" gives 3, "MAX" gives 12.
    /// </summary>
    static int Mediation(string provider) => provider switch
    {
        "max" => 3,
        "ironsource" => 2,
        _ => 12,
    };
}
