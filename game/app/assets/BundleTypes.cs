using Engine;

namespace Tiles;

/// <summary>What bundles may hold besides the engine's own components and the popups of offers.</summary>
static class BundleTypes
{
    public static void Register(DataTypes types)
    {
        types.Add("TileIconsAsset", r => new TileIconsAsset { IconTextures = r.List("icons", r.Sprite) });
        types.Add(ThemeAsset.AssetName, ThemeAsset.Read);
    }
}
