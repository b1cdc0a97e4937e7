/*
 * Answers with the configured override, read anew each time, or asks the wrapped provider when
 * none applies.
 */
namespace Tiles;

public sealed class EditorNetworkStateProvider(EditorNetworkStateConfig config, INetworkStateProvider provider) : INetworkStateProvider
{
    public bool IsConnected => config.NetworkStateOverride switch
    {
        NetworkState.Connected => true,
        NetworkState.NotConnected => false,
        _ => provider.IsConnected,
    };
}
