/*
 * Loads and unloads a fixed list of addresses, while subclasses supply the list and decide by
 * scene name when AddressablePreloaderHelper does either.
 */
using Engine;

namespace Tiles;

public abstract class BaseAddressablePreloader(IAddressablesManager addressablesManager) : IAddressablePreloader
{
    public abstract IReadOnlyList<string> Addresses { get; }

    protected IAddressablesManager AddressablesManager => addressablesManager;

    public abstract bool ShouldPreload(string sceneName);

    public abstract bool ShouldUnload(string sceneName);

    public void Preload()
    {
        // Nobody awaits the load; the manager keeps the result for later requests.
        foreach (var address in Addresses) addressablesManager.LoadAssetAsync<object>(address).Forget();
    }

    public void Unload()
    {
        foreach (var address in Addresses) addressablesManager.UnloadAsset(address);
    }
}
