using Engine;
using Halvark;

namespace Tiles;

/// <summary>Gives a bundle at once when it is there, else after its download.</summary>
public sealed class AssetBundleLoader(AssetBundleManager assetBundleManager) : IAssetBundleLoader
{
    public Task<Bundle?> LoadAssetBundle(string? assetBundleId)
    {
        if (!string.IsNullOrWhiteSpace(assetBundleId))
        {
            return assetBundleManager.IsBundleCached(assetBundleId)
                ? Task.FromResult(assetBundleManager.LoadCachedAssetBundle(assetBundleId))
                : assetBundleManager.LoadAssetBundle(assetBundleId);
        }

        Log.Error("Trying to load null or whiteSpace assetBundle.");
        return Task.FromResult<Bundle?>(null);
    }
}
