using Engine;

namespace Tiles;

/// <param name="id">The remote key.</param>
/// <param name="isAutomaticUpdateEnabled">Whether the settings follow remote updates by themselves.</param>
/// <param name="remoteConfig">Where the settings come from.</param>
public class ConfigProviderFromRemoteConfig<T>(string id, bool isAutomaticUpdateEnabled, IRemoteConfig remoteConfig)
    : IConfigProvider<T>, IInitializable, IDisposable where T : class, new()
{
    public event Action? ConfigUpdated;

    public string Id => id;

    /// <summary>The built-in settings until the key was read. What cannot be read changes nothing.</summary>
    public T Config { get; private set; } = new();

    public void Initialize()
    {
        UpdateConfig();
        if (isAutomaticUpdateEnabled) remoteConfig.SubscribeUpdateHandler(UpdateConfig);
    }

    public void UpdateConfig()
    {
        UpdateConfigInternal();
        ConfigUpdated?.Invoke();
    }

    public void Dispose()
    {
        if (isAutomaticUpdateEnabled) remoteConfig.UnsubscribeUpdateHandler(UpdateConfig);
    }

    protected virtual void UpdateConfigInternal() => Config = remoteConfig.GetObject<T>(id) ?? Config;
}
