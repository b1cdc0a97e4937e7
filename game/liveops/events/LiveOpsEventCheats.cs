/*
 * Passes testers' commands on to the events manager that it shares with the facade of the kind. A
 * jump to a goal is made of single steps, and both ways of ending an event go through one method
 * that does nothing without an active event.
 */
namespace Tiles;

/// <summary>Moves testers through an event.</summary>
public class LiveOpsEventCheats(LiveOpsEventsManager eventsManager)
{
    public void ClaimCollected(int amount) => eventsManager.ClaimCollected(amount);

    public void ProceedToNextGoal() => eventsManager.ProceedToNextGoal();

    public void ProceedToPreviousGoal() => eventsManager.ProceedToPreviousGoal();

    public void CompleteActiveEvent() => FinalizeActiveEvent(LiveOpsEventState.Completed);

    public void ExpireActiveEvent() => FinalizeActiveEvent(LiveOpsEventState.Ended);

    /// <summary>Counted from 0. What is no goal of the event is left alone.</summary>
    public void GoToNthGoal(int index)
    {
        if (eventsManager.ActiveUnlockedEvent is not { ActiveGoal: not null } active || index < 0 || index >= active.Goals.Count) return;
        // Fixed before the loop, since the steps move the active goal: from index 3 to 1 it is -2,
        // two steps back.
        var steps = index - active.ActiveGoalIndex;
        for (var i = 0; i < Math.Abs(steps); i++)
        {
            if (steps > 0) ProceedToNextGoal();
            else ProceedToPreviousGoal();
        }
    }

    void FinalizeActiveEvent(LiveOpsEventState state)
    {
        if (eventsManager.ActiveEvent != null) eventsManager.FinalizeActiveEvent(state);
    }
}
