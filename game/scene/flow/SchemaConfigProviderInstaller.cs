/*
 * Registers, for each flow, where its goals and teleporting tiles settings come from. The map
 * flows read them from the chapter and the scrapbook flows from the picture. Both sources stand
 * behind the same interfaces, and the flow passed to With tells the registrations apart.
 */
using Engine;

namespace Tiles;

/// <summary>From where each flow takes the settings of goals and of teleporting tiles.</summary>
public sealed class SchemaConfigProviderInstaller : IInstaller
{
    public void Install(Container container)
    {
        // A flow that is in neither loop gets no provider here, so a new flow must be added to one
        // of them.
        foreach (var flow in (string[])[GameTypeFlow.SagaRandom, GameTypeFlow.SagaSequential])
        {
            container.Single<GoalsSchemaConfigProviderFromChapter>().As<ISchemaConfigProvider<GoalsSchemaConfig>>().With(flow);
            container.Single<TeleportingTilesSchemaConfigProviderFromChapter>().As<ISchemaConfigProvider<TeleportingTilesSchemaConfig>>().With(flow);
        }

        foreach (var flow in (string[])[GameTypeFlow.DcCurrentScrapbook, GameTypeFlow.DcPastScrapbook])
        {
            container.Single<GoalsSchemaConfigProviderFromPicture>().As<ISchemaConfigProvider<GoalsSchemaConfig>>().With(flow);
            container.Single<TeleportingTilesSchemaConfigProviderFromPicture>().As<ISchemaConfigProvider<TeleportingTilesSchemaConfig>>().With(flow);
        }
    }
}
