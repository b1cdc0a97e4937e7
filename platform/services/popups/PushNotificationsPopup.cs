using Halvark.Logging;

namespace Halvark;

/// <summary>Asks whether notifications may be shown, until the player has decided.</summary>
public class PushNotificationsPopup : Popup
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, PopupManager.Tag);

    public override string Name => "Allow_Notifications";

    public static bool ShouldShowPreemptivePopup => SDK.RemoteConfig.GetBool("should_show_push_preemptive_popup");

    public override bool ShouldShow(PopupsTriggerConfigHelper.TriggerCondition condition)
    {
        if (!base.ShouldShow(condition)) return false;
        var status = SDK.PushNotifications.PermissionStatus;
        logger.Info?.Log($"> PermissionStatus: {status} in [NotDetermined, Provisional]");
        return status is PermissionStatus.NotDetermined or PermissionStatus.Provisional;
    }

    public override async Task Show(string source)
    {
        if (ShouldShowPreemptivePopup && !await ShowPreemptivePopup()) return;
        await SDK.PushNotifications.AskForPermissionsAsync();
    }

    /// <summary>A question before the system's. False: the system is not asked, and can be asked another time.</summary>
    public virtual Task<bool> ShowPreemptivePopup() => Task.FromResult(true);
}
