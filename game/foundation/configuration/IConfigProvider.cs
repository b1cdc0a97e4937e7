namespace Tiles;

/// <summary>Keeps the current settings object of one remote key.</summary>
public interface IConfigProvider<out T>
{
    event Action? ConfigUpdated;

    T Config { get; }

    void UpdateConfig();
}
