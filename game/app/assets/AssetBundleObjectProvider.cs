using Halvark;

namespace Tiles;

/// <summary>Takes objects out of bundles that are there already. It downloads nothing.</summary>
public sealed class AssetBundleObjectProvider(AssetBundleManager assetBundleManager)
{
    /// <summary>Null when the bundle or the object is missing.</summary>
    public T? GetAssetBundleObject<T>(string? assetBundleId, string prefabName) where T : class =>
        !string.IsNullOrWhiteSpace(assetBundleId) && assetBundleManager.IsBundleCached(assetBundleId)
            ? assetBundleManager.LoadCachedAssetBundle(assetBundleId)?.Find<T>(prefabName)
            : null;
}
