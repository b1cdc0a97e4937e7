/*
 * Binds what comes over the board around the deal: the booster flow before it and the tutorials
 * after it. Tutorials bound as IOverlayFlow get an order number from AfterDealFlowOrder, and
 * AfterDealFlow takes them all and runs them in that order.
 */
using Engine;

namespace Tiles;

/// <summary>What is shown over the board around the deal.</summary>
public sealed class GameOverlayFlowsInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<BoosterSelection>().As<IBoosterSelection>();
        container.Single<PreGameBoosterFlow>().As<IPreGameOverlayFlow, IInitializable, IDisposable>();
        container.Single<TutorialBoardConfigurator>();
        // The order of these bindings does not decide which step runs first; the number passed
        // with each does.
        container.Single<Tutorial2>().As<IOverlayFlow, IInitializable, IDisposable>().With(AfterDealFlowOrder.FtueTutorialOrder);
        container.Single<LevelTypeTutorials>().As<IOverlayFlow>().With(AfterDealFlowOrder.LevelTypeTutorialOrder);
        Explain(LevelType.Match4, "match_4_tutorial_shown", TileGameScreenNames.Match4Tutorial, "match4_tutorial_popup");
        Explain(LevelType.Goals, "goals_tutorial_shown", TileGameScreenNames.GoalsTutorial, "goals_tutorial_popup");
        Explain(LevelType.TeleportingTiles, "teleporting_tiles_tutorial_shown", TileGameScreenNames.TeleportingTutorial, "teleporting_tiles_tutorial_popup");
        container.Single<PowerUpTutorialServices>();
        // Binds one tutorial per entry of Lessons, so a kind added there needs no change here.
        foreach (var kind in PowerUpKinds.Lessons)
            kind.InstallTutorial(container).As<IPowerUpTutorial, IInitializable, IDisposable>().With(kind.Id, kind.TutorialScreenName, kind.TutorialHint);
        container.Single<PowerUpTutorials>().As<IOverlayFlow>().With(AfterDealFlowOrder.PowerUpTutorialOrder);
        container.Single<AfterDealFlow>().As<AfterDealFlow, IInitializable>();

        // Binds the same class once per level type; only the four values differ, the second being
        // the key under which it is marked as shown.
        void Explain(string levelType, string shownKey, string screenName, string terms) =>
            container.Single<LevelTypeTutorial>().As<ILevelTypeTutorial>().With(levelType, shownKey, screenName, terms);
    }
}
