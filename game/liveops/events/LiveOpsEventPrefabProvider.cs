using Engine;

namespace Tiles;

/// <summary>Gives what a running event shows: out of the bundle of its theme, or built in.</summary>
public sealed class LiveOpsEventPrefabProvider(AssetBundleObjectProvider assetBundleObjectProvider)
{
    /// <param name="prefabName">As it is called in the bundles.</param>
    public ITemplate<T> GetPrefab<T>(LiveOpsEventFacade facade, string prefabName, ITemplate<T> builtIn) where T : Component
    {
        if (facade.EventsManager.ActiveEvent?.AssetBundleId is not { } id) return builtIn;
        if (assetBundleObjectProvider.GetAssetBundleObject<ITemplate<T>>(id, prefabName) is { } own) return own;
        Log.Exception(new InvalidDataException($"Corrupted assetBundle detected! assetBundleId: {id}, prefabName: {prefabName}"));
        return builtIn;
    }
}
