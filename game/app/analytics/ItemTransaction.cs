namespace Tiles;

/// <summary>Items that the player got or spent. Those spent have a negative count.</summary>
/// <param name="Type">How: bought, watched, used in a game.</param>
/// <param name="CountAfter">What the player has of the item now.</param>
public sealed record ItemTransaction(string ItemId, int Count, int CountAfter, string Type, string? ScreenName)
{
    public int LevelNumber { get; init; }

    /// <summary>As the game knows it; the map's own goes out without a name.</summary>
    public string? GameType { get; init; }

    public bool IsRandomLevel { get; init; }

    public bool IsHardLevel { get; init; }

    public bool IsTutorial { get; init; }

    /// <summary>The server's id of a granted reward.</summary>
    public string? UserRewardId { get; init; }

    /// <summary>For what was bought with money; empty when the product is not known.</summary>
    public string? ProductId { get; init; }

    /// <summary>Of the running game.</summary>
    public ItemTransaction In(GameStateData game) => this with
    {
        LevelNumber = game.LevelNumber,
        GameType = game.GameType,
        IsRandomLevel = TileGameAnalytics.IsRandomLevel(game.GameTypeFlow),
        IsHardLevel = game.IsHardLevelVisuals,
    };
}
