/*
 * Decides whether the data protection question is due, from a flag that the game server's init
 * response delivers. The constructor registers the handler, so an instance must exist before the
 * response arrives. The flag is kept in the preferences and serves later starts until another
 * response replaces it.
 */
using Halvark.Logging;

namespace Halvark;

/// <summary>Asks where the game server says that the rules of data protection apply. A game brings its own screen.</summary>
public class GDPRPopup : Popup
{
    const string AppliesForGDPRPrefsKey = "KVQ_PopupManager_AppliesForGDPR";

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, PopupManager.Tag);

    public GDPRPopup() => SDK.GameServer.RegisterInitCallHandler(InitCallHandler);

    public override string Name => "GDPR";

    public static bool AppliesForGDPR() => PreferencesEx.GetBool(AppliesForGDPRPrefsKey);

    public override bool IncrementAppStartCount() => AppliesForGDPR();

    public override bool ShouldShow(PopupsTriggerConfigHelper.TriggerCondition condition)
    {
        if (!base.ShouldShow(condition)) return false;
        logger.Info?.Log($"> AppliesForGDPR: {AppliesForGDPR()} HasGDPRConsentStatus: {SDK.DataRegulations.HasGDPRConsentStatus}");
        return AppliesForGDPR() && !SDK.DataRegulations.HasGDPRConsentStatus;
    }

    /// <summary>
    /// A response without DataRegulations or Gdpr compares null with true and stores false.
    /// </summary>
    static void InitCallHandler(InitCallResponse response) => PreferencesEx.SetBool(AppliesForGDPRPrefsKey, response.DataRegulations?.Gdpr == true);
}
