/*
 * Prefers the schema that the level carries; without one it takes the configuration for the flow
 * being played, and failing that the default.
 */
using Engine;

namespace Tiles;

/// <summary>Makes the teleporting state of a game, whatever its level type.</summary>
public sealed class TeleportingTilesFactoryFromLevel(
    IPlayedGame playedGame,
    ISchemaConfigProvider<TeleportingTilesSchemaConfig>[] schemaConfigProviders) : IFactory<Level, TeleportingTiles>
{
    public TeleportingTiles Create(Level level) => new(level.TeleportingTilesSchema ?? GetSchemaOfFlow());

    TeleportingTilesSchema GetSchemaOfFlow()
    {
        // Of several providers for one flow the last in the array wins.
        var config = schemaConfigProviders.LastOrDefault(provider => provider.FlowType == playedGame.Flow)?.GetSchemaConfig();
        return TeleportingTilesSchemaFactoryFromData.Create(config ?? TeleportingTilesSchemaConfig.Default);
    }
}
