/*
 * Starts a scene in which the screens of a live event can be tried over a real level. Initialize
 * launches Start, which waits for the application and the events, then begins a level of the map.
 * When the game process reports a started game, Open looks for the running event, gives it some
 * progress and pushes the sandbox screen with it.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Opens a level behind the sandbox, with an event that has already come some way.</summary>
public sealed class UISandboxInitializer(
    TileGameApplication application,
    EventLoaderFromLiveOps events,
    LiveOpsEventFacade[] facades,
    GameProcess gameProcess,
    IEditorLevelProvider levels,
    GameTypeFlowHelperProvider flows,
    IRecords records,
    INavigation navigation,
    ISceneLoader sceneLoader) : BaseSceneInitializer(navigation, sceneLoader)
{
    const int Collected = 3;

    public override void Initialize()
    {
        base.Initialize();
        Start().Forget();
    }

    /// <summary>A new level of the map: only those count in events.</summary>
    public override void ShowNextScreen(SceneActivationContext activationContext) => gameProcess.PlayGame(
        new() { Level = levels.GetLevelByType(LevelType.Classic), LevelNumber = records.MaxMapLevelUnlocked, GameTypeFlowHelper = flows.Get(GameTypeFlow.SagaSequential) },
        GameType.SagaMap);

    async Task Start()
    {
        await application.AppStartedTask;
        await events.InitializationCompleteTask;
        await Wait.NextFrame();
        // Subscribed before ShowNextScreen, so that the start of this first level is not missed.
        gameProcess.GameStarted += _ => Open();
        ShowNextScreen(new());
    }

    void Open()
    {
        if (Array.Find(facades, facade => facade.EventsManager.ActiveUnlockedEvent != null) is not { } running)
        {
            Log.Error("No event runs in the sandbox: its bundle did not come.");
            return;
        }

        // A goal that has moved on already is left as it is, and a missing goal is null, not 0, so
        // it is skipped too.
        if (running.EventsManager.ActiveUnlockedEvent?.ActiveGoal?.Collected == 0) running.Cheats.ClaimCollected(Collected);
        if (running is GoldenTileFacade golden) golden.Cheats.CollectGoldenTiles(Collected);
        Navigation.Push<UISandboxScreen, UISandboxIntent>(new(running));
    }
}
