namespace Halvark.Ads;

/// <summary>The ad units of a slot, in the order in which they are tried.</summary>
public interface IAdSlotLayout
{
    IReadOnlyList<AdUnit> AdUnits { get; }

    /// <summary>Takes over what was changed in the settings.</summary>
    void Reload();
}
