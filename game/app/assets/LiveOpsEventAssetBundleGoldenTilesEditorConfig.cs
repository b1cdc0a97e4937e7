/*
 * Describes the bundle of a golden tiles event by passing its type, its asset names and the bundle
 * itself to the base class.
 */
using Engine;

namespace Tiles;

/// <summary>The bundle of a themed event with golden tiles.</summary>
public sealed class LiveOpsEventAssetBundleGoldenTilesEditorConfig(Bundle bundle)
    : BaseAssetBundleEditorConfig(AssetBundleType.LiveOpsGoldenTiles, AllAssetsNames, bundle)
{
    /// <summary>
    /// BundleTypes registers a reader for each of these names. Static, so that it can be passed to
    /// the base constructor.
    /// </summary>
    public static readonly IReadOnlyList<string> AllAssetsNames =
    [
        "LiveOpsEventIntroOverlayScreen",
        "TileGoldenFXController",
        "LiveOpsEventGameScreenCounter",
        "LiveOpsEventProgressBar",
        "LiveOpsEventConfirmationScreen",
        "LiveOpsEventProgressionScreen",
        "LiveOpsEventResultScreenWonContent",
        "LiveOpsEventResultScreenLoseContent",
    ];
}
