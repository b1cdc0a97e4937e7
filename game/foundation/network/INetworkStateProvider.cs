/*
 * Lets callers ask for connectivity without knowing its source.
 */
namespace Tiles;

public interface INetworkStateProvider
{
    bool IsConnected { get; }
}
