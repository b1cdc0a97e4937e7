using Halvark;

namespace Tiles;

/// <summary>The game server, as the game uses it.</summary>
public interface IGameServer
{
    bool DebugMode { get; }

    /// <summary>Ends with the response of the first call that succeeds. A new initialisation gives a new task.</summary>
    Task<InitCallResponse> InitCallTask { get; }

    GameServerConfig? Config { get; }

    string InstallId { get; }

    string? AppId { get; }

    int ApiLevel { get; }

    /// <summary>The handler runs after every initialisation, and at once when there was one.</summary>
    void RegisterInitCallHandler(Action<InitCallResponse> handler);

    void UnregisterInitCallHandler(Action<InitCallResponse> handler);

    void ForceReinit();

    /// <summary>The session token.</summary>
    string Token();
}
