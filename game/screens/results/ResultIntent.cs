using Engine;

namespace Tiles;

/// <summary>How a level of the map ended, and what comes next.</summary>
public sealed record ResultIntent : BaseResultIntent
{
    /// <summary>The photo of the place.</summary>
    public Sprite? ThumbnailSprite { get; init; }

    /// <summary>The player is about to see the map for the first time, or returns to it from a tutorial.</summary>
    public bool ShouldGoToMapAfterFirstLevel { get; init; }

    /// <summary>The screen closes by itself: something waits behind it.</summary>
    public bool ShouldAutoClose { get; init; }

    /// <summary>The screen comes a second time, after the rewards, and now stays.</summary>
    public bool IsReshow { get; init; }

    /// <summary>Null when no chest lies ahead.</summary>
    public ResultScreenRewardProgressData? RewardProgressData { get; init; }

    /// <summary>Null after a loss.</summary>
    public ResultScreenSagaProgressData? SagaProgressData { get; init; }
}
