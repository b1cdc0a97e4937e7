/*
 * Builds a tab of cheats for the first live event found to be unlocked and active. The lines name
 * the event and its objective, then let a tester jump to a goal, claim, complete or expire, and a
 * golden tile event gets one more field while a level is loaded.
 */
using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>Moves the running event on.</summary>
public sealed class DebugViewLiveOpsModel(LiveOpsEventFacade[] facades, IGameModel gameModel) : IDebugViewModel
{
    public DebugViewTabOrder TabOrder => DebugViewTabOrder.LiveOps;

    public bool IsOnlyDebugMode => true;

    public string TabName => "LiveOps";

    public bool ShouldShow => true;

    public IReadOnlyList<IElementModel> GetView()
    {
        // With no such event the tab is still there, but empty.
        if (Array.Find(facades, facade => facade.EventsManager.ActiveUnlockedEvent is { IsActive: true }) is not { } running) return [];
        return [.. Head(running), .. running is GoldenTileFacade golden && gameModel.Level != null ? new[] { Collected(golden) } : [], .. Steps(running)];
    }

    static IEnumerable<IElementModel> Head(LiveOpsEventFacade facade)
    {
        var active = facade.EventsManager.ActiveUnlockedEvent;
        return [Lines.Text(facade.Kind.Name), Lines.Fact("Event_ID: {0}", active?.Id), Lines.Fact("Objective_ID: {0}", active?.ActiveEventObjectiveModel?.ObjectiveModel.Id)];
    }

    static IEnumerable<IElementModel> Steps(LiveOpsEventFacade facade)
    {
        var cheats = facade.Cheats;
        // Goals are counted from 1 on the screen and from 0 in the code: index 2 is shown as 3,
        // and typing 5 goes to index 4.
        return
        [
            Lines.Number("Move to objective goal", (facade.EventsManager.ActiveUnlockedEvent?.ActiveGoalIndex ?? 0) + 1, number => cheats.GoToNthGoal(number - 1)),
            Lines.Button("Claim one", () => cheats.ClaimCollected(1)),
            Lines.Button("Complete event", cheats.CompleteActiveEvent),
            Lines.Button("Expire event", cheats.ExpireActiveEvent),
        ];
    }

    /// <summary>
    /// The tester types a total, but the cheat takes a difference: with 7 gathered, 10 passes 3 and
    /// 4 passes -3. A negative total counts as 0. The number gathered is read again at each edit,
    /// so tiles won meanwhile are included.
    /// </summary>
    static InputField Collected(GoldenTileFacade facade) => Lines.Number("Gathered golden tiles on the current level", facade.Mechanics.CollectedGoldenTilesOnLevel,
        count => facade.Cheats.CollectGoldenTiles(Math.Max(count, 0) - facade.Mechanics.CollectedGoldenTilesOnLevel));
}
