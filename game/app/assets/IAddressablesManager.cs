/*
 * Contract for loading assets by address or by reference, at once or as a task, and for unloading
 * them by the same key.
 */
namespace Tiles;

public interface IAddressablesManager
{
    T? LoadAsset<T>(string address) where T : class;

    Task<T?> LoadAssetAsync<T>(string address) where T : class;

    T? LoadAssetReference<T>(AssetReference reference) where T : class;

    Task<T?> LoadAssetReferenceAsync<T>(AssetReference reference) where T : class;

    void UnloadAsset(string address);

    void UnloadAsset(AssetReference reference);
}
