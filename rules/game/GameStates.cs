/*
 * Names the stages of a game. LossRevivable is 2 here but 1 in GameCompletionResult.
 */
namespace Tiles;

public enum GameStates
{
    Incomplete = 0,
    Loss = 1,
    LossRevivable = 2,
    Revived = 3,
    Victory = 4,
}
