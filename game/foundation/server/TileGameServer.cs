/*
 * Adapts the platform's GameServer to IGameServer by forwarding calls, and adds a fallback for the
 * config.
 */
using Halvark;

namespace Tiles;

public sealed class TileGameServer(GameServer gameServer) : IGameServer
{
    /// <summary>
    /// Caches the default config for reads while gameServer.Config is null. Once the server has its
    /// own config, that one wins; a default that failed to load is tried again on the next read.
    /// </summary>
    GameServerConfig? gameServerConfig;

    public bool DebugMode => gameServer.DebugMode;

    public Task<InitCallResponse> InitCallTask => gameServer.InitCallTask;

    /// <summary>Also there before the platform has started.</summary>
    public GameServerConfig? Config => gameServer.Config ?? (gameServerConfig ??= GameServerConfig.LoadDefault(suppressLogs: true));

    public string InstallId => gameServer.InstallId;

    public string? AppId => Config?.AppId;

    public int ApiLevel => gameServer.ApiLevel;

    public void RegisterInitCallHandler(Action<InitCallResponse> handler) => gameServer.RegisterInitCallHandler(handler);

    public void UnregisterInitCallHandler(Action<InitCallResponse> handler) => gameServer.InitCallCompleted -= handler;

    public void ForceReinit() => gameServer.ForceReinit();

    public string Token() => gameServer.Token();
}
