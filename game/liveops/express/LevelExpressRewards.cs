namespace Tiles;

/// <summary>Every new level counts as one, if it was begun while the event ran.</summary>
public sealed class LevelExpressRewards(LiveOpsEventServices services, LiveOpsEventsManager eventsManager, LiveOpsEventAnalytics analytics, string eventTypeKey)
    : LiveOpsEventRewards(services, eventsManager, analytics, eventTypeKey)
{
    readonly IGameModel gameModel = services.GameModel;

    public override int CollectedAmount => gameModel.Game?.GameModeStates.LevelExpress is { Config.IsActive: true } ? 1 : 0;
}
