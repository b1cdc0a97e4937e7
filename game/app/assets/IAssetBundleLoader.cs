using Engine;

namespace Tiles;

public interface IAssetBundleLoader
{
    /// <summary>Null when there is no such bundle or its download fails.</summary>
    Task<Bundle?> LoadAssetBundle(string? assetBundleId);
}
