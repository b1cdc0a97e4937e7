namespace Tiles;

/// <summary>How a game ended.</summary>
public abstract record BaseResultIntent
{
    public required GameCompletionResult CompletionResult { get; init; }

    public string? LevelType { get; init; }
}
