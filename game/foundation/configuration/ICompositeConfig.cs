namespace Tiles;

/// <summary>Several configurations that are refreshed together.</summary>
public interface ICompositeConfig
{
    event Action? ConfigsUpdated;

    void UpdateConfigs();
}
