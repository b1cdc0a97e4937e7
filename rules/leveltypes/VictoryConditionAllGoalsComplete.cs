/*
 * Wins once all goals are achieved, without waiting for tile views; a game without goals never
 * wins this way.
 */
namespace Tiles;

public sealed class VictoryConditionAllGoalsComplete : IVictoryCondition
{
    public bool IsGameWon(IGame game) => game.GameModeStates.Goals is { AreAllGoalsAchieved: true };

    public bool IsGameWonCompletely(IGame game, IReadOnlyDictionary<char, int> tileViewsCountPerTileType) => IsGameWon(game);
}
