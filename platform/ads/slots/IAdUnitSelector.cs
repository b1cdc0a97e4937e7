namespace Halvark.Ads;

/// <summary>Puts the ad units that may be shown into their order.</summary>
public interface IAdUnitSelector
{
    /// <summary>The first one could be shown now. Asked in each frame, and so without putting them into their order.</summary>
    bool HasLoaded { get; }

    /// <summary>The first one is shown. What analytics should know of the choice is added to the parameters.</summary>
    IReadOnlyList<AdUnit> Select(Dictionary<string, object?>? analyticsParameters = null);
}
