namespace Tiles;

/// <summary>What follows a finished game of a game type.</summary>
public interface IGameFinishFlow
{
    /// <summary>Saves at once all that the game has changed, for the program may end before the result is shown.</summary>
    /// <param name="data">How it ended.</param>
    /// <param name="celebration">Comes before the result.</param>
    void FinishGame(GameFinishData data, Task celebration);
}
