using Engine;

namespace Halvark;

/// <summary>Downloaded parts of the game, by their ids. None are known yet, so each is missing.</summary>
public class AssetBundleManager
{
    /// <summary>Fetches every known bundle after the initialisation call.</summary>
    public bool AutoDownload { get; set; } = true;

    public virtual void Init() { }

    public bool IsBundleCached(string id) => false;

    public bool IsBundleFailed(string id) => true;

    public float BundleProgress(string id) => 0;

    public Task DownloadBundle(string id) => Task.CompletedTask;

    public Task<Bundle?> LoadAssetBundle(string id) => Task.FromResult<Bundle?>(null);

    public Bundle? LoadCachedAssetBundle(string id) => null;
}
