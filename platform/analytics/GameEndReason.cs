/*
 * Tells how a game ended, each outcome with an explicit number.
 */
namespace Halvark;

public enum GameEndReason
{
    Win = 0,
    Lose = 1,
    Abandon = 2,
    Discontinue = 3,
    Draw = 4,
}
