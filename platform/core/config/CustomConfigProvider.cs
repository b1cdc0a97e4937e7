namespace Halvark.Configs;

/// <summary>A configuration that is made on first use.</summary>
public sealed class CustomConfigProvider<T>(Func<T?> fetchConfig) : IConfigProvider<T>
{
    T? config;

    public event Action? ConfigUpdated;

    public T? Config => config ??= fetchConfig();

    public void TriggerUpdated() => ConfigUpdated?.Invoke();
}
