namespace Tiles;

public interface ILevelUsageLogger
{
    /// <summary>To be called after the records were updated.</summary>
    void HandleGameFinished(bool justWon, GameStateData gameStateData);
}
