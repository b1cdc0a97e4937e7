namespace Halvark.Ads;

/// <summary>The game asks for an advert: one request, and the units that could serve it.</summary>
public sealed class AdOpportunity
{
    public AdOpportunity(string placement, Dictionary<string, object?> customAnalyticsParams, IReadOnlyList<AdUnit> adUnits)
    {
        (Placement, CustomAnalyticsParams, AdUnits) = (placement, customAnalyticsParams, adUnits);
        customAnalyticsParams["ad_opportunity_id"] = Id;
    }

    public string Id { get; } = Guid.NewGuid().ToString();

    public string Placement { get; }

    /// <summary>Told with all events of the request and its show. Grows on the way.</summary>
    public Dictionary<string, object?> CustomAnalyticsParams { get; }

    /// <summary>The best one first.</summary>
    public IReadOnlyList<AdUnit> AdUnits { get; }

    public AdUnit? AdUnit => AdUnits is [var first, ..] ? first : null;
}
