/*
 * Describes the bundle of a level express event by passing its type, its asset names and the
 * bundle itself to the base class.
 */
using Engine;

namespace Tiles;

/// <summary>The bundle of a themed level express.</summary>
public sealed class LiveOpsEventAssetBundleLevelExpressEditorConfig(Bundle bundle)
    : BaseAssetBundleEditorConfig(AssetBundleType.LiveOpsLevelExpress, AllAssetsNames, bundle)
{
    /// <summary>
    /// The golden tiles list without the effects controller and the game screen counter.
    /// </summary>
    public static readonly IReadOnlyList<string> AllAssetsNames =
    [
        "LiveOpsEventIntroOverlayScreen",
        "LiveOpsEventProgressBar",
        "LiveOpsEventConfirmationScreen",
        "LiveOpsEventProgressionScreen",
        "LiveOpsEventResultScreenWonContent",
        "LiveOpsEventResultScreenLoseContent",
    ];
}
