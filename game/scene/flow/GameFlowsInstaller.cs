/*
 * Registers one GameTypeFlowHelper for each flow, together with the ad placements and level
 * provider it is built from. GameTypeFlowHelperProvider gathers these helpers and finds them by
 * flow name, so each flow needs a name of its own.
 */
using Engine;

namespace Tiles;

/// <summary>The ways through the levels, each with its ads and its next level.</summary>
public sealed class GameFlowsInstaller : IInstaller
{
    public void Install(Container container)
    {
        container.Single<GameTypeFlowHelperProvider>();
        Flow<SagaAdPlacements, SagaLevelNumberProvider>(GameTypeFlow.SagaSequential);
        Flow<SagaRandomAdPlacements, SagaRandomLevelNumberProvider>(GameTypeFlow.SagaRandom);
        Challenge(GameTypeFlow.DcCurrentScrapbook);
        Challenge(GameTypeFlow.DcPastScrapbook);

        // The parts are registered on the inner container, so each flow can bind the same two
        // interfaces to its own types.
        void Flow<TPlacements, TLevels>(string flow) where TPlacements : class, IFlowAdPlacements where TLevels : class, ILevelNumberProvider =>
            container.Single<GameTypeFlowHelper>().From(inner =>
            {
                inner.Single<GameTypeFlowHelper>().With(flow);
                inner.Single<TPlacements>().As<IFlowAdPlacements>();
                inner.Single<TLevels>().As<ILevelNumberProvider>();
            });

        // A daily challenge has no next level.
        void Challenge(string flow) => container.Single<GameTypeFlowHelper>().From(inner =>
        {
            inner.Single<GameTypeFlowHelper>().With(flow);
            inner.Single<DcCurrentAdPlacements>().As<IFlowAdPlacements>();
            // Null is bound on purpose and ends up in LevelNumberProvider, so code that asks for a
            // next level must not run on these flows.
            inner.Instance<ILevelNumberProvider>(null);
        });
    }
}
