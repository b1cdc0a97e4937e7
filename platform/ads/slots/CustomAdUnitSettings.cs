namespace Halvark.Ads;

/// <summary>From an entry of the remote configuration.</summary>
public sealed class CustomAdUnitSettings(AdUnitDataExtended data) : IAdUnitSettings
{
    /// <summary>A newer entry of the same unit may take its place.</summary>
    public AdUnitDataExtended Data { get; set; } = data;

    public string? AdUnitId => Data.AdUnit!.AdUnitId;

    public int RequestCountLimit => Data.RequestLimitCount;

    public double RevenueMultiplier => Data.RankingMultiplier;

    public T Get<T>(string key, T defaultValue) => Data.AdUnit!.GetCustomData(key, defaultValue);
}
