namespace Halvark.Ads;

/// <summary>Sends the events of the adverts, and writes down units and adverts the same way in all of them.</summary>
public sealed class AnalyticsHelper(AdManager adManager)
{
    /// <summary>Without a mediation of its own an event names the primary provider.</summary>
    public void LogEvent(string name, Dictionary<string, object?>? payload = null)
    {
        payload ??= [];
        payload.TryAdd("mediation", adManager.PrimaryProvider?.Name ?? "");
        adManager.Proxy.Analytics.SendAdEvent(name, payload);
    }

    public static Dictionary<string, object?> AddAdInfo(Dictionary<string, object?> payload, AdInfo ad)
    {
        payload["adunit"] = ad.AdUnitId;
        payload["network"] = ad.NetworkName;
        payload["creative_id"] = ad.CreativeId;
        payload["revenue"] = ToDecimal(ad.Revenue);
        if (!string.IsNullOrEmpty(ad.AuctionId)) payload["auction_id"] = ad.AuctionId;
        return payload;
    }

    public static Dictionary<string, object?> AddAdUnit(Dictionary<string, object?> payload, AdUnit unit)
    {
        payload["ad_type"] = unit.Format.AnalyticsType;
        payload["cpm_floor"] = unit.CpmFloor;
        payload["adunit_tag"] = unit.Tag;
        payload["mediation"] = unit.Mediation;
        payload["ranking_revenue"] = unit.RankingRevenue;
        payload["ad_slot_id"] = unit.AdSlotId;
        return AddAdInfo(payload, unit.AdInfo);
    }

    /// <summary>Networks sometimes tell what is no amount.</summary>
    public static decimal ToDecimal(double revenue) => Math.Abs(revenue) < 1e6 ? (decimal)revenue : 0;
}
