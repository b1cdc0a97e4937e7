using Engine;
using Halvark;

namespace Tiles;

/// <summary>Loads the settings of the game server at the start and checks that they fit those of the live-ops server.</summary>
public sealed class GameServerConfigLoadHelper : IInitializable
{
    public void Initialize()
    {
        if (Load() is not { } config) Log.Error("[GameServerConfigLoadHelper] GameServerConfig load failed!");
        else if (!config.IsUsingSameEnvironmentAsLiveOps())
            Log.Error("[GameServerConfigLoadHelper] Game server and Live-ops are using different environments!");
    }

    public static bool IsStaging() => Load()?.Environment == ServerEnvironment.Staging;

    static GameServerConfig? Load() => App.Share<Loaded>().Config ??= GameServerConfig.LoadDefault(suppressLogs: true);

    sealed class Loaded
    {
        public GameServerConfig? Config { get; set; }
    }
}
