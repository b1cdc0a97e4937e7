/*
 * Tells Waits.IsDue which test decides that a wait is over.
 */
namespace Engine;

enum WaitKind
{
    RealTime,
    GameTime,
    NextFrame,
    EndOfFrame,
    Condition,
}
