/*
 * Makes the tracking question due only while the system's status is NotDetermined, and leaves the
 * dialogs to IDFAPopupsHelper.
 */
using Halvark.Logging;

namespace Halvark;

/// <summary>Asks whether the player may be tracked, on systems that want to know.</summary>
public class IDFAPopup : Popup
{
    public const string PopupName = "IDFA";

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, PopupManager.Tag);

    public override string Name => PopupName;

    /// <summary>
    /// A start on which the configuration lacks this popup sets its count to 0, so 3 becomes 0
    /// rather than staying 3.
    /// </summary>
    public override bool ResetAppStartCount() => true;

    public override bool ShouldShow(PopupsTriggerConfigHelper.TriggerCondition condition)
    {
        if (!base.ShouldShow(condition)) return false;
        logger.Info?.Log($"> AuthorizationStatus: {IDFAPlugin.AuthorizationStatus} == NotDetermined");
        return IDFAPlugin.AuthorizationStatus == IDFAPlugin.Status.NotDetermined;
    }

    public override Task Show(string source) => IDFAPopupsHelper.ShowSequence(source);
}
