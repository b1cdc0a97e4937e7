namespace Halvark.Configs;

/// <summary>The configuration of the first provider, or of the second while the first has none.</summary>
public sealed class FallbackConfigProvider<T> : IConfigProvider<T>, IDisposable
{
    readonly IConfigProvider<T> primary, secondary;

    public FallbackConfigProvider(IConfigProvider<T> primary, IConfigProvider<T> secondary)
    {
        (this.primary, this.secondary) = (primary, secondary);
        primary.ConfigUpdated += Update;
        secondary.ConfigUpdated += Update;
    }

    public event Action? ConfigUpdated;

    public T? Config => primary.Config is { } config ? config : secondary.Config;

    public void Dispose()
    {
        primary.ConfigUpdated -= Update;
        secondary.ConfigUpdated -= Update;
    }

    void Update() => ConfigUpdated?.Invoke();
}
