namespace Tiles;

public sealed class HomeScreenIntent
{
    /// <summary>Where the player comes from, for analytics.</summary>
    public string SourceScreenName { get; init; } = "";

    public int LevelNumber { get; init; } = -1;
}
