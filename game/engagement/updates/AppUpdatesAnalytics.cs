/*
 * Logs the steps of an update, from the popup and its buttons to the reward screen. The flag
 * isForcedUpdate picks the screen name, through Popup for the popup and RewardScreen for the
 * reward, so both kinds of update share the same action names.
 */
namespace Tiles;

public static class AppUpdatesAnalytics
{
    public static string RewardScreen(bool isForcedUpdate) => isForcedUpdate ? TileGameScreenNames.ForcedUpdateReward : TileGameScreenNames.SoftUpdateReward;

    public static void LogUpdatePopupShown(bool isForcedUpdate) => TileGameAnalytics.LogScreenShown(Popup(isForcedUpdate));

    public static void LogClickUpdatePopupUpdateNowButton(bool isForcedUpdate) => TileGameAnalytics.LogScreenInteraction(Popup(isForcedUpdate), "update_button");

    /// <summary>
    /// Takes no flag, as it is logged under the soft update's popup in any case.
    /// </summary>
    public static void LogClickMaybeLaterButton() => TileGameAnalytics.LogScreenInteraction(TileGameScreenNames.SoftUpdatePopup, "dismiss_button");

    public static void LogUpdateRewardScreenShown(bool isForcedUpdate) => TileGameAnalytics.LogScreenShown(RewardScreen(isForcedUpdate));

    public static void LogClickUpdatePopupCollectButton(bool isForcedUpdate) => TileGameAnalytics.LogScreenInteraction(RewardScreen(isForcedUpdate), "collect_button");

    static string Popup(bool isForcedUpdate) => isForcedUpdate ? TileGameScreenNames.ForcedUpdatePopup : TileGameScreenNames.SoftUpdatePopup;
}
