namespace Tiles;

/// <summary>Loads ahead what a scene will need.</summary>
public interface IAddressablePreloader
{
    IReadOnlyList<string> Addresses { get; }

    bool ShouldPreload(string sceneName);

    void Preload();

    bool ShouldUnload(string sceneName);

    void Unload();
}
