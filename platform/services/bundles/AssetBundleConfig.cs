namespace Halvark;

/// <summary>The bundles that the game server offers, by their ids.</summary>
sealed class AssetBundleConfig : Dictionary<string, AssetBundleConfigItem?>
{
    /// <summary>Null as well for an entry without an address.</summary>
    public AssetBundleConfigItem? GetItem(string? id) => !string.IsNullOrEmpty(id) && TryGetValue(id, out var item) && item?.Url != null ? item : null;

    public void Merge(AssetBundleConfig other)
    {
        foreach (var (id, item) in other) this[id] = item;
    }
}
