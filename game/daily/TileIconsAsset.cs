using Engine;

namespace Tiles;

/// <summary>The icons that a scrapbook brings for its tiles.</summary>
public sealed class TileIconsAsset : IAssetBundleReportFullInfo
{
    /// <summary>Under which a bundle holds it.</summary>
    public const string NameForAssetInBundle = "TileIconsAsset";

    public IReadOnlyList<Sprite> IconTextures { get; init; } = [];

    public AssetInfo GetAssetInfo()
    {
        var info = new AssetInfo();
        if (IconTextures.Count == 0) info.Errors.Add("There are no icon textures.");
        info.Descriptions.AddRange(IconTextures.Select((icon, index) => $"Icon #{index} name is {icon.Name}"));
        return info;
    }

    public object AssetInfo() => GetAssetInfo();

    public bool IsValid() => GetAssetInfo().Errors.Count == 0;
}
