namespace Halvark;

/// <summary>What one shown advertisement earned, in US dollars.</summary>
public sealed record AdRevenueData(decimal Revenue, string AdProviderName, string NetworkName, string AdUnitId, string AdFormat, string CurrencyCode = "USD");
