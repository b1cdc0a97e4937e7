namespace Tiles;

public enum DailyChallengeSegmentState
{
    Locked = 0,

    /// <summary>It opens at midnight.</summary>
    LockedWithTimer = 1,

    /// <summary>For watching an advert.</summary>
    Unlockable = 2,

    Playable = 3,
    Completed = 4,

    /// <summary>Nothing covers the picture any more.</summary>
    Clear = 5,
}
