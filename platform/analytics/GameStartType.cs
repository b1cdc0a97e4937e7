/*
 * Tells how a game was started, each way with an explicit number.
 */
namespace Halvark;

public enum GameStartType
{
    New = 0,
    Replay = 1,
    Continue = 2,
    PlayOn = 3,
}
