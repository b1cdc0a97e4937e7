/*
 * Reports the progress of an event in which each won level counts as one. It fills the payloads of
 * the confirmation and progression screens, and between Initialize and Dispose it also answers the
 * game's start and end by sending level counts through AppEvents. Everything is read from the
 * active goal of the unlocked event, so without one nothing is reported.
 */
namespace Tiles;

public sealed class LevelExpressAnalytics(LiveOpsEventsManager eventsManager, IRecords records, AppEvents appEvents, LiveOpsEventKind kind)
    : LiveOpsEventAnalytics(eventsManager, records, kind)
{
    const string LevelsCompleted = "levels_completed";
    const string LevelsRemaining = "levels_remaining";

    LiveOpsGoalModel? ActiveGoal => EventsManager.ActiveUnlockedEvent?.ActiveGoal;

    public override void Initialize()
    {
        base.Initialize();
        appEvents.GameStartLiveOpsAnalyticsUpdate += OnGameStart;
        appEvents.GameEndLiveOpsAnalyticsUpdate += OnGameEnd;
    }

    public override void Dispose()
    {
        base.Dispose();
        appEvents.GameStartLiveOpsAnalyticsUpdate -= OnGameStart;
        appEvents.GameEndLiveOpsAnalyticsUpdate -= OnGameEnd;
    }

    protected override Dictionary<string, object?>? GetConfirmationScreenAnalyticsPayload() => EventsManager.ActiveUnlockedEvent is not { } active ? null : new()
    {
        [PayloadObjectiveGoal] = AnalyticsText.Of(active.ActiveGoalIndex + 1),
    };

    /// <summary>
    /// A goal can only come from an unlocked event, which is why that event is taken as not null
    /// below; the index counts from 0, the report from 1.
    /// </summary>
    protected override Dictionary<string, object?>? GetProgressionScreenAnalyticsPayload() => ActiveGoal is not { } goal ? null : new()
    {
        [PayloadObjectiveGoal] = AnalyticsText.Of(EventsManager.ActiveUnlockedEvent!.ActiveGoalIndex + 1),
        [LevelsCompleted] = AnalyticsText.Of(goal.Collected),
    };

    void OnGameStart()
    {
        if (ActiveGoal is not { } goal) return;
        Tell("levels_total", goal.Target);
        Tell(LevelsCompleted, goal.Collected);
        // With a target of 5 and 2 collected, the start tells 5 in total, 2 completed and 3
        // remaining.
        Tell(LevelsRemaining, goal.Target - goal.Collected);
    }

    void OnGameEnd(bool isGameWon)
    {
        if (!isGameWon || ActiveGoal is not { } goal) return;
        // The level just won is added by hand, on the premise that the goal does not hold it yet:
        // 2 of 5 is told as 3 completed and 2 remaining.
        Tell(LevelsCompleted, goal.Collected + 1);
        Tell(LevelsRemaining, goal.Target - goal.Collected - 1);
    }

    void Tell(string key, int value) => appEvents.InvokeLiveOpDataChange(new(key, value, ShouldOverride: true));
}
