/*
 * Reads the key once when made and again at each update of the remote configuration, so Config
 * stays the same object in between. Listeners are called after the new value is in place, even if
 * nothing changed.
 */
namespace Halvark.Configs;

/// <summary>A configuration from a key of the remote configuration.</summary>
public sealed class RemoteConfigConfigProvider<T> : IConfigProvider<T>, IDisposable
{
    readonly string key;

    public RemoteConfigConfigProvider(string key)
    {
        this.key = key;
        SDK.RemoteConfig.Updated += Update;
        Config = SDK.RemoteConfig.Get<T>(key);
    }

    public event Action? ConfigUpdated;

    public T? Config { get; private set; }

    public void Dispose() => SDK.RemoteConfig.Updated -= Update;

    void Update()
    {
        Config = SDK.RemoteConfig.Get<T>(key);
        ConfigUpdated?.Invoke();
    }
}
