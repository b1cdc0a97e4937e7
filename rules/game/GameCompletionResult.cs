/*
 * Names the endings of a game. The numbers differ from those of GameStates, so convert by name and
 * not by cast.
 */
namespace Tiles;

public enum GameCompletionResult
{
    Loss = 0,
    LossRevivable = 1,
    Victory = 2,
}
