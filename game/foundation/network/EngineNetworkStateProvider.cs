/*
 * Answers connection queries with the engine's current online flag.
 */
using Engine;

namespace Tiles;

public sealed class EngineNetworkStateProvider(IWeb web) : INetworkStateProvider
{
    public bool IsConnected => web.IsOnline;
}
