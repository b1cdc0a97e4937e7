using Engine;

namespace Tiles;

/// <summary>
/// The colours and the picture of a category. In a bundle it is written as {"type": "TileGameCategoryBundle",
/// "topGradientColor": "#F59A86", "backgroundColor": "#FFE6BC", "bottomGradientColor": "#E9A690",
/// "categoryGradientColor": {"0": "#FF9A80", "1": "#EA4F54"}, "categoryImage": "photo"}.
/// </summary>
public sealed class TileGameCategoryBundle : IAssetBundleReportFullInfo
{
    public const string NameForAssetInBundle = "TileGameCategoryBundle";

    /// <summary>Shown until a category's own look has arrived. It has no picture: one of the category's places stands in.</summary>
    public static readonly TileGameCategoryBundle BuiltIn = new()
    {
        TopGradientColor = Color.Parse("#FFF3C0"),
        BackgroundColor = Color.Parse("#F3D9A4"),
        BottomGradientColor = Color.Parse("#E0B47C"),
        CategoryGradientColor = new(new(0, Color.Parse("#7FE3D6")), new(1, Color.Parse("#1FA3A6"))),
    };

    public string Name { get; init; } = NameForAssetInBundle;

    public Color TopGradientColor { get; init; }

    public Color BackgroundColor { get; init; }

    public Color BottomGradientColor { get; init; }

    /// <summary>Of the ribbon.</summary>
    public Gradient CategoryGradientColor { get; init; } = new();

    public Sprite? CategoryImage { get; init; }

    public static TileGameCategoryBundle Read(DataReader reader) => new()
    {
        TopGradientColor = reader.Color("topGradientColor", Color.Clear),
        BackgroundColor = reader.Color("backgroundColor", Color.Clear),
        BottomGradientColor = reader.Color("bottomGradientColor", Color.Clear),
        CategoryGradientColor = reader.Gradient("categoryGradientColor") ?? new(),
        CategoryImage = reader.Sprite("categoryImage"),
    };

    public AssetInfo GetAssetInfo()
    {
        var info = new AssetInfo();
        if (Name != NameForAssetInBundle) info.Errors.Add($"Asset must be named {NameForAssetInBundle}.");
        if (CategoryImage == null) info.Errors.Add("CategoryImage is null.");
        foreach (var (name, color) in new[] { ("BottomGradientColor", BottomGradientColor), ("BackgroundColor", BackgroundColor), ("TopGradientColor", TopGradientColor) })
        {
            if (color.A == 0) info.Warnings.Add($"{name} is clear or transparent.");
        }

        // White is what an unset key has.
        if (CategoryGradientColor.Keys.Any(key => key.Color.A == 0 || key.Color == Color.White)) info.Warnings.Add("CategoryGradientColor has white or transparent key.");
        return info;
    }

    public bool IsValid() => GetAssetInfo().Errors.Count == 0;

    public object AssetInfo() => GetAssetInfo();
}
