namespace Tiles;

public enum BoosterStatusBadgeStates
{
    /// <summary>Not unlocked yet.</summary>
    Disabled = 0,
    Enabled = 1,

    /// <summary>None left, but more can be had.</summary>
    Plus = 2,
    Selected = 3,
    Empty = 4,
}
