namespace Tiles;

/// <summary>What the rules know of the game that is being played.</summary>
public interface IPlayedGame
{
    /// <summary>Null between games.</summary>
    IGame? Game { get; }

    Level? Level { get; }

    /// <summary>One of <see cref="GameTypeFlow"/>: the way through which the player came to the level.</summary>
    string? Flow { get; }
}
