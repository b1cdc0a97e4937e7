/*
 * Loads assets by address and owns them until UnloadAsset disposes of them. Both ways of loading
 * look in loadedObjects first and put new assets there through Store; references are first turned
 * into addresses. There is no count of users, so one unload ends the asset for everybody who holds
 * it.
 */
using Engine;

namespace Tiles;

/// <summary>Keeps what was loaded by its address until it is unloaded, however often it was asked for.</summary>
public sealed class AddressablesManager(Assets assets) : IAddressablesManager
{
    readonly Dictionary<string, Asset> loadedObjects = [];
    readonly Dictionary<string, Task<Asset?>> loading = [];

    /// <summary>
    /// Gives null when the asset is of another type than T, yet keeps it stored.
    /// </summary>
    public T? LoadAsset<T>(string address) where T : class =>
        (loadedObjects.GetValueOrDefault(address) ?? Store(address, assets.Get(address)))?.Value as T;

    public async Task<T?> LoadAssetAsync<T>(string address) where T : class
    {
        if (loadedObjects.TryGetValue(address, out var loaded)) return loaded.Value as T;
        // Callers that ask while a load is running await the same task, so the address is loaded
        // once.
        if (!loading.TryGetValue(address, out var load)) loading[address] = load = Load(address);
        try
        {
            return (await load)?.Value as T;
        }
        finally
        {
            // Runs after a failure too, so a later request can try again.
            loading.Remove(address);
        }
    }

    public T? LoadAssetReference<T>(AssetReference reference) where T : class =>
        GetAddressFromAssetReference(reference) is { } address ? LoadAsset<T>(address) : null;

    public Task<T?> LoadAssetReferenceAsync<T>(AssetReference reference) where T : class =>
        GetAddressFromAssetReference(reference) is { } address ? LoadAssetAsync<T>(address) : Task.FromResult<T?>(null);

    public void UnloadAsset(string address)
    {
        if (loadedObjects.Remove(address, out var asset)) asset.Dispose();
    }

    public void UnloadAsset(AssetReference reference)
    {
        if (assets.AddressOf(reference.AssetGUID) is { } address) UnloadAsset(address);
    }

    string? GetAddressFromAssetReference(AssetReference reference)
    {
        var address = assets.AddressOf(reference.AssetGUID);
        if (string.IsNullOrEmpty(address)) Log.Warning($"Couldn't get address for object {reference.AssetGUID}");
        return address;
    }

    async Task<Asset?> Load(string address)
    {
        var asset = await assets.Load(address);

        // Somebody who could not wait may have got it meanwhile.
        if (!loadedObjects.TryGetValue(address, out var loaded)) return Store(address, asset);
        asset?.Dispose();
        return loaded;
    }

    Asset? Store(string address, Asset? asset)
    {
        // A missing asset is not remembered, so the next request looks for it again.
        if (asset == null) Log.Warning($"Couldn't get object at {address}");
        else loadedObjects[address] = asset;
        return asset;
    }
}
