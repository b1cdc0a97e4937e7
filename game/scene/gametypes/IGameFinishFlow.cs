namespace Tiles;

/// <summary>What follows a finished game of a game type.</summary>
public interface IGameFinishFlow
{
    void FinishGame(GameFinishData data);
}
