/*
 * Looks up the expected templates in a bundle by name and gathers what is wrong in an AssetInfo,
 * on which IsValid rests.
 */
using Engine;

namespace Tiles;

/// <summary>Says what a bundle of one type must hold, and checks one before it is published.</summary>
public abstract class BaseAssetBundleEditorConfig(AssetBundleType assetBundleType, IReadOnlyList<string> assetsNames, Bundle bundle) : IAssetBundleReportFullInfo
{
    public AssetBundleType AssetBundleType => assetBundleType;

    public string AssetBundleName => bundle.Name;

    /// <summary>
    /// Keeps the order of assetsNames, with null for a missing asset, because GetAssetInfo pairs
    /// the two lists by position.
    /// </summary>
    public IReadOnlyList<ITemplate<Component>?> AllAssets => [.. assetsNames.Select(bundle.Find<ITemplate<Component>>)];

    public virtual AssetInfo GetAssetInfo()
    {
        var info = new AssetInfo();
        if (string.IsNullOrWhiteSpace(AssetBundleName)) info.Errors.Add("AssetBundleName is invalid.");
        foreach (var (asset, name) in AllAssets.Zip(assetsNames)) CheckComponent(asset, name, info);
        return info;
    }

    /// <summary>
    /// Only errors count, not warnings; errors added by an override of GetAssetInfo count too.
    /// </summary>
    public virtual bool IsValid() => GetAssetInfo().Errors.Count == 0;

    public object AssetInfo() => GetAssetInfo();

    protected static void CheckComponent(ITemplate<Component>? component, string expectedName, AssetInfo assetInfo)
    {
        if (component == null) assetInfo.Errors.Add("component is null.");
        else if (component.Name != expectedName) assetInfo.Errors.Add($"Name for component is {component.Name} it should be {expectedName}.");
    }
}
