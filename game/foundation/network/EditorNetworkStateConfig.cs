namespace Tiles;

/// <summary>Lets a tester play as if the network were there or gone.</summary>
public sealed class EditorNetworkStateConfig
{
    public bool IsEnabled { get; set; }

    public NetworkState NetworkStateOverride { get; set; }
}
