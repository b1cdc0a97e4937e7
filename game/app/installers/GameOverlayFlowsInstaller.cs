using Engine;

namespace Tiles;

/// <summary>What is shown over the board around the deal.</summary>
public sealed class GameOverlayFlowsInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<EmptyBoosterSelection>().As<IBoosterSelection>();
        container.Single<PreGameBoosterFlow>().As<IPreGameOverlayFlow, IInitializable, IDisposable>();
        container.Single<AfterDealFlow>().As<AfterDealFlow, IInitializable>();
    }
}
