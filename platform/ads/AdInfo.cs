namespace Halvark.Ads;

/// <summary>An advert that is loaded or was shown.</summary>
public sealed record AdInfo(string AdUnitId)
{
    const string Unknown = "null";

    public string NetworkName { get; init; } = Unknown;

    public string? CreativeId { get; init; } = Unknown;

    /// <summary>US dollars for this one impression.</summary>
    public double Revenue { get; init; }

    /// <summary>Only of adverts that were bid for.</summary>
    public string? AuctionId { get; init; }

    /// <summary>US dollars for a thousand impressions.</summary>
    public double Cpm => Revenue * 1000;
}
