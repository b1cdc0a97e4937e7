using Halvark;

namespace Tiles;

/// <summary>Adds what only games of one level type have to the events of a game.</summary>
public interface ILevelTypeAnalytics
{
    void UpdateGameStartPayload(GameStateData game, Dictionary<string, object?> payload);

    void UpdateGameMidPayload(GameStateData game, Dictionary<string, object?> payload);

    void UpdateGameEndPayload(GameEndReason reason, GameStateData game, Dictionary<string, object?> payload);
}
