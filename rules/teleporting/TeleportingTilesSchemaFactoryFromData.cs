/*
 * Copies tap count and mode as they are into a schema; null gives null.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tiles;

public static class TeleportingTilesSchemaFactoryFromData
{
    [return: NotNullIfNotNull(nameof(config))]
    public static TeleportingTilesSchema? Create(TeleportingTilesSchemaConfig? config) =>
        config == null ? null : new(config.TapCountToTeleport, config.Mode);
}
