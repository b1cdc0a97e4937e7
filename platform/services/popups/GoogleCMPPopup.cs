/*
 * Lets the popup count and show only while GoogleCMP says that consent is required, then records
 * the answer. A form that is not ready leaves the consent status untouched.
 */
using Halvark.Logging;

namespace Halvark;

/// <summary>The consent form, where the player has to be asked.</summary>
public class GoogleCMPPopup : Popup
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, PopupManager.Tag);

    public override string Name => "Google_CMP";

    public override bool IncrementAppStartCount() => base.IncrementAppStartCount() && GoogleCMP.ConsentRequired();

    public override bool ShouldShow(PopupsTriggerConfigHelper.TriggerCondition condition)
    {
        if (!base.ShouldShow(condition)) return false;
        var isRequired = GoogleCMP.ConsentRequired();
        logger.Info?.Log($"> ConsentRequired: {isRequired}");
        return isRequired;
    }

    public override async Task Show(string source)
    {
        logger.Info?.Log($"GoogleCMPPopup.Show({source})");
        SDK.Analytics.LogEvent("GDPR_View", new() { ["type"] = "google_cmp_popup" });
        if (!await GoogleCMP.ShowPopup())
        {
            logger.Warning?.Log("The consent form is not ready. The player is asked another time");
            return;
        }

        var consent = GoogleCMP.TCStringHasConsent;
        logger.Info?.Log($"GoogleCMPPopup.Show({source}) Consent: {consent}");
        // A refusal is stored too, as false. Only a yes is also logged as GDPR_Consent, with the
        // TC string.
        SDK.DataRegulations.GDPRConsentStatus = consent;
        if (consent) SDK.Analytics.LogEvent("GDPR_Consent", new() { ["type"] = "google_cmp_popup", ["tcstring"] = GoogleCMP.TCString });
    }
}
