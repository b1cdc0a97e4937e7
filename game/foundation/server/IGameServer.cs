namespace Tiles;

/// <summary>The game server, as the game uses it.</summary>
public interface IGameServer
{
    bool DebugMode { get; }
}
