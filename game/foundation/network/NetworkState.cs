/*
 * Lists connection states; as an override, Unknown defers to the wrapped provider.
 */
namespace Tiles;

public enum NetworkState
{
    Unknown,
    Connected,
    NotConnected,
}
