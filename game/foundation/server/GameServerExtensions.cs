/*
 * Checks whether game server and live-ops configs name the same environment; a missing live-ops
 * config compares as null.
 */
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

public static class GameServerExtensions
{
    public const string LiveOpsConfigPath = "KVQLiveOpsConfig";

    public static bool IsUsingSameEnvironmentAsLiveOps(this GameServerConfig gameServerConfig) =>
        JSON.DeserializeFromResources<LiveOpsConfig>(LiveOpsConfigPath, optional: true)?.Environment == gameServerConfig.Environment;
}
