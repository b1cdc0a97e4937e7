/*
 * Logs that the photo screen was shown, with the level as argument; the game type is the one
 * SDK.Analytics holds at that moment.
 */
using Halvark;

namespace Tiles;

public static class MapAnalytics
{
    /// <summary>The photo of a completed place was shown.</summary>
    public static void LogUserSeeAreaCompletedScreen(int levelNumber, string? assetBundleId) =>
        SDK.Analytics.LogScreenShown(new Event
        {
            ScreenName = TileGameScreenNames.PolaroidUnlocked,
            ArgumentType = "level_id",
            ArgumentValue = AnalyticsText.Of(levelNumber),
            GameType = SDK.Analytics.GameType,
            Payload = new() { ["asset_bundle_id"] = assetBundleId },
        });
}
