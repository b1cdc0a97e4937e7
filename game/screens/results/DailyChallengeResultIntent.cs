namespace Tiles;

/// <summary>How a daily challenge ended.</summary>
public sealed record DailyChallengeResultIntent : BaseResultIntent
{
    /// <summary>The screen leaves the game by itself: the scrapbook waits for its new piece.</summary>
    public bool ShouldReturnToMap { get; init; }
}
