namespace Halvark.ProgressionEvents;

/// <summary>What there is to show of an event.</summary>
public enum ProgressionEventStatus
{
    NoneOnline = 0,
    Active = 1,
    Countdown = 2,

    /// <summary>Its bundles are not all here.</summary>
    NoAssetsOnline = 3,

    NoAssetsOffline = 4,
    NoneOffline = 5,

    /// <summary>It needs a newer version of the program.</summary>
    UpdateVersion = 6,

    Locked = 7,
}
