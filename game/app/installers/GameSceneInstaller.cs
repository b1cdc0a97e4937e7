/*
 * Binds everything for the scene in which a level is played, on top of the shared parts from
 * CommonSceneObjectsInstaller and GameElementsInstaller. The sandbox flag swaps three things: the
 * flow around the deal, the result events and the initializer. The initializer is bound last
 * because it starts the game, so new bindings belong above it.
 */
using Engine;

namespace Tiles;

/// <summary>The scene in which one level is played.</summary>
public sealed class GameSceneInstaller(Camera mainCamera, TileGameNavigation navigation, MainGame mainGame, DestructionBoosterController storm, bool isSandbox)
    : IInstaller
{
    public void Install(Container container)
    {
        // The templates of the screens that this scene's navigation can show; the map scene passes
        // a list of its own.
        container.Install(new CommonSceneObjectsInstaller(mainCamera, navigation, new(
            GameScreen.Template,
            CoinsForWinsScreen.Template,
            ResultScreen.Template,
            DailyChallengeResultScreen.Template,
            LiveOpsEventConfirmationScreen.Template,
            LiveOpsEventIntroOverlayScreen.Template,
            LiveOpsEventProgressionScreen.Template,
            UISandboxScreen.Template)));
        // MetaSceneInstaller binds a map version under the same interface, so the shared code
        // works in both scenes.
        container.Single<GameRewardsAnimationParamsProvider>().As<IRewardsAnimationParamsProvider>();
        container.Single<GameNavigationHelper>().As<GameNavigationHelper, INavigationHelper>();
        container.Single<GameSounds>().As<GameSounds, ITickable, IInitializable, IDisposable>().Eager();
        container.Single<TileGameMusic>().Eager();
        container.Install(new GameElementsInstaller());
        // Bound only under its lifecycle interfaces: it does its work by listening, and nobody
        // calls it directly.
        container.Single<GameProcessEventsHandler>().As<IInitializable, IDisposable>().Eager();
        container.Single<GameCooldowns>().Eager();
        container.Single<EditorLevelProviderFromAsset>().As<IEditorLevelProvider>();
        container.Single<DailyChallengePopups>();
        container.Single<DebugViewDdaModel>().As<IDebugViewModel>();
        // The main game and the storm already exist in the scene, so they are bound as instances
        // instead of being created.
        container.Instance(mainGame);
        container.Instance(storm);
        container.Single<Reviver>().As<Reviver, IInitializable>();
        container.Install(new TileViewsInstaller(mainGame));
        container.Single<TileGamePresenter>().As<TileGamePresenter, IInitializable>();
        // In the sandbox UISandboxDeal takes the place of PreGameBoosterFlow, and no AfterDealFlow
        // is bound, so nothing here may depend on it.
        if (isSandbox) container.Single<UISandboxDeal>().As<IPreGameOverlayFlow>();
        else container.Install(new GameOverlayFlowsInstaller());
        container.Single<PreGameFlowManager>();
        container.Install(new PowerUpRemindersInstaller());
        container.Single<PlayerInputMonitor>().As<PlayerInputMonitor, IInitializable, IDisposable>();
        container.Single<PowerUpViewHelper>().As<PowerUpViewHelper, IInitializable, IDisposable>();
        // Both classes answer for IResultScreenEvents, so the result screen's code need not know
        // about the sandbox.
        if (isSandbox) container.Single<UISandboxResults>().As<IResultScreenEvents>();
        else container.Single<ResultScreenEvents>().As<IResultScreenEvents>();
        container.Single<LiveOpsLastInteractedEventSetter>().As<IInitializable, IDisposable>().Eager();

        // The last one, since it starts the game.
        if (isSandbox) container.Single<UISandboxInitializer>().As<IInitializable, IDisposable>();
        else container.Single<GameSceneInitializer>().As<GameSceneInitializer, IInitializable, IDisposable>();
    }
}
