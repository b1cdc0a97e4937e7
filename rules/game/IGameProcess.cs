namespace Tiles;

/// <summary>The life of the games of a scene.</summary>
public interface IGameProcess
{
    /// <summary>The game exists and its screen is open.</summary>
    event Action<IGame>? GameGenerated;

    /// <summary>The tiles are dealt next.</summary>
    event Action<IGame>? GameStarted;

    /// <summary>The game is being dropped.</summary>
    event Action<IGame>? GameStopped;
}
