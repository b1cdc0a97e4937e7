namespace Halvark.Ads;

/// <summary>What an ad unit is told from outside. Read anew each time, so that changes reach a unit that has an advert.</summary>
public interface IAdUnitSettings
{
    /// <summary>Empty while there is nothing to ask for.</summary>
    string? AdUnitId { get; }

    /// <summary>After so many failures the unit is left out for a while; -1: never.</summary>
    int RequestCountLimit => -1;

    /// <summary>Weighs the unit's adverts when the best one is chosen.</summary>
    double RevenueMultiplier => 1;

    /// <summary>A value that only some providers know.</summary>
    T Get<T>(string key, T defaultValue) => defaultValue;
}
