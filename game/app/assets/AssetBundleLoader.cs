using Engine;
using Halvark;

namespace Tiles;

/// <summary>Gives a bundle at once when it is there, else after its download.</summary>
public sealed class AssetBundleLoader(AssetBundleManager assetBundleManager) : IAssetBundleLoader
{
    /// <summary>The game server tells where bundles lie now, and may answer after whoever wants one.</summary>
    const double ServerSeconds = 10;

    public async Task<Bundle?> LoadAssetBundle(string? assetBundleId)
    {
        if (string.IsNullOrWhiteSpace(assetBundleId))
        {
            Log.Error("Trying to load null or whiteSpace assetBundle.");
            return null;
        }

        if (!SDK.GameServer.InitCallTask.IsCompleted)
        {
            // At the address of the last run.
            if (assetBundleManager.HasBundle(assetBundleId) && await assetBundleManager.LoadAssetBundle(assetBundleId) is { } known) return known;
            await Task.WhenAny(SDK.GameServer.InitCallTask, Wait.Seconds(ServerSeconds).AsTask());
        }

        return await assetBundleManager.LoadAssetBundle(assetBundleId);
    }
}
