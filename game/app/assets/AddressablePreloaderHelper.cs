namespace Tiles;

/// <summary>Before a scene change: lets go what the next scene does not need, and begins to load what it needs.</summary>
public sealed class AddressablePreloaderHelper(IAddressablePreloader[] preloaders)
{
    public void Refresh(string nextScene)
    {
        foreach (var preloader in preloaders)
        {
            if (preloader.ShouldUnload(nextScene)) preloader.Unload();
        }

        foreach (var preloader in preloaders)
        {
            if (preloader.ShouldPreload(nextScene)) preloader.Preload();
        }
    }
}
