using Halvark.UI.DebugElements;

namespace Tiles;

/// <summary>Moves the running event on.</summary>
public sealed class DebugViewLiveOpsModel(GoldenTileFacade goldenTileFacade, LevelExpressFacade levelExpressFacade, IGameModel gameModel) : IDebugViewModel
{
    public DebugViewTabOrder TabOrder => DebugViewTabOrder.LiveOps;

    public bool IsOnlyDebugMode => true;

    public string TabName => "LiveOps";

    public bool ShouldShow => true;

    public IReadOnlyList<IElementModel> GetView()
    {
        if (IsRunning(goldenTileFacade)) return BuildGoldenTilesView();
        return IsRunning(levelExpressFacade) ? [.. Head("Level Express", levelExpressFacade), .. Steps(levelExpressFacade)] : [];
    }

    static bool IsRunning(LiveOpsEventFacade facade) => facade.EventsManager.ActiveUnlockedEvent is { IsActive: true };

    static IEnumerable<IElementModel> Head(string title, LiveOpsEventFacade facade)
    {
        var active = facade.EventsManager.ActiveUnlockedEvent;
        return [Lines.Text(title), Lines.Fact("Event_ID: {0}", active?.Id), Lines.Fact("Objective_ID: {0}", active?.ActiveEventObjectiveModel?.ObjectiveModel.Id)];
    }

    static IEnumerable<IElementModel> Steps(LiveOpsEventFacade facade)
    {
        var cheats = facade.Cheats;
        return
        [
            Lines.Number("Move to objective goal", (facade.EventsManager.ActiveUnlockedEvent?.ActiveGoalIndex ?? 0) + 1, number => cheats.GoToNthGoal(number - 1)),
            Lines.Button("Claim one", () => cheats.ClaimCollected(1)),
            Lines.Button("Complete event", cheats.CompleteActiveEvent),
            Lines.Button("Expire event", cheats.ExpireActiveEvent),
        ];
    }

    IReadOnlyList<IElementModel> BuildGoldenTilesView()
    {
        var mechanics = goldenTileFacade.Mechanics;
        var collected = Lines.Number("Gathered golden tiles on the current level", mechanics.CollectedGoldenTilesOnLevel,
            count => goldenTileFacade.Cheats.CollectGoldenTiles(Math.Max(count, 0) - mechanics.CollectedGoldenTilesOnLevel));
        return [.. Head("Golden Tiles", goldenTileFacade), .. gameModel.Level == null ? [] : new[] { collected }, .. Steps(goldenTileFacade)];
    }
}
