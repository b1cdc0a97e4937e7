/*
 * Names the kinds of bundle that a BaseAssetBundleEditorConfig can describe.
 */
namespace Tiles;

public enum AssetBundleType
{
    None = 0,
    LiveOpsGoldenTiles = 1,
    LiveOpsLevelExpress = 2,
}
