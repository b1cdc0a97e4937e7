namespace Halvark.Configs;

/// <summary>Holds a configuration that may be replaced while the game runs.</summary>
public interface IConfigProvider<out T>
{
    event Action? ConfigUpdated;

    T? Config { get; }
}
