/*
 * Offers a way to the system's notification settings once the permission status is Denied, since
 * the player can still change the decision there. The trigger conditions are checked first, then
 * the status. Show opens the settings on a yes and does not wait for what the player does in them.
 */
using Halvark.Logging;

namespace Halvark;

/// <summary>Leads a player who once refused notifications to the settings of the system.</summary>
public class PushNotificationsOptInRetryPopup : Popup
{
    public const string PushRetryOptInTitleKey = "Native/PushRetryOptIn_title";
    public const string PushRetryOptInBodyKey = "Native/PushRetryOptIn_body";
    public const string PushRetryOptInYesKey = "Native/PushRetryOptIn_yes";
    public const string PushRetryOptInNoKey = "Native/PushRetryOptIn_no";
    public const string DefaultTitleText = "Notifications not Available";
    public const string DefaultBodyText = "You have previously denied Notifications. Please go to settings to enable.";
    public const string DefaultYesText = "Settings";
    public const string DefaultNoText = "Cancel";

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, PopupManager.Tag);

    public override string Name => "PushNotifications_Retry_OptIn";

    public override bool ShouldShow(PopupsTriggerConfigHelper.TriggerCondition condition)
    {
        if (!base.ShouldShow(condition)) return false;
        var status = SDK.PushNotifications.PermissionStatus;
        logger.Info?.Log($"> PermissionStatus: {status} in [Denied]");
        // Undecided players are left to PushNotificationsPopup, which takes NotDetermined and
        // Provisional, so one status never makes both due.
        return status == PermissionStatus.Denied;
    }

    public override async Task Show(string source)
    {
        var wantsSettings = await NativePopups.ShowPopup(
            Text(PushRetryOptInTitleKey, DefaultTitleText),
            Text(PushRetryOptInBodyKey, DefaultBodyText),
            Text(PushRetryOptInYesKey, DefaultYesText),
            Text(PushRetryOptInNoKey, DefaultNoText));
        if (wantsSettings) SDK.PushNotifications.OpenNativeNotificationSettings();

        // The English default is used when the term has no text or its translation is just the key
        // itself. The game's language applies here, not the device's.
        static string Text(string key, string defaultText) => LocalizationHelper.GetLocalizedStringWithDefaultValue(key, defaultText, null, false);
    }
}
