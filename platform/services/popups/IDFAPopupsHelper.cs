/*
 * Runs up to three tracking dialogs in a row, each behind its own remote switch, and logs a shown
 * event and an interaction event for each. The first two go through ShowPopup, while the last
 * hands the question to the system and waits for its callback. With the explainer's GDPR switch
 * on, a yes there is also stored as GDPR consent, whatever is answered later.
 */
using Engine;

namespace Halvark;

/// <summary>The question of tracking: an explanation, a question of our own, then the system's. Each can be switched off, and a no ends it.</summary>
public static class IDFAPopupsHelper
{
    public const string TypeExplainer = "explainer";
    public const string TypePreEmptive = "pre_emptive";
    public const string TypeNative = "native";
    public const string ExplainerScreenTitleKey = "Native/explainer_title_1";
    public const string ExplainerScreenBodyKey = "Native/explainer_body_1";
    public const string ExplainerScreenYesKey = "Native/explainer_button_1";
    public const string NativeScreenTitleKey = "Native/TrackingUsageDescription_title";
    public const string NativeScreenBodyKey = "Native/TrackingUsageDescription";
    public const string NativeScreenYesKey = "Native/TrackingUsageDescription_yes";
    public const string NativeScreenNoKey = "Native/TrackingUsageDescription_no";

    const string ScreenName = "IDFA";

    public static bool ShouldShowExplainerPopup() => SDK.RemoteConfig.GetBool("ios_idfa_explainer_popup_enabled");

    public static bool ExplainerAcceptsGDPR() => SDK.RemoteConfig.GetBool("ios_idfa_explainer_popup_accepts_gdpr");

    public static bool ShouldShowPreEmptivePopup() => SDK.RemoteConfig.GetBool("ios_idfa_fake_native_popup_enabled");

    public static bool ShouldShowNativePopup() => SDK.RemoteConfig.GetBool("ios_idfa_native_popup_enabled");

    public static async Task ShowSequence(string source)
    {
        // A step that is switched off passes like a yes. With only the second and third on, a no
        // to the second means the system is not asked.
        if (ShouldShowExplainerPopup() && !await ShowExplainerPopup(source)) return;
        if (ShouldShowPreEmptivePopup() && !await ShowPreEmptivePopup(source)) return;
        if (ShouldShowNativePopup()) await ShowNativePopup(source);
    }

    public static async Task<bool> ShowExplainerPopup(string source)
    {
        if (ExplainerAcceptsGDPR()) SDK.Analytics.LogEvent("GDPR_View", Payload());
        var accepted = await ShowPopup(
            source,
            TypeExplainer,
            Text(ExplainerScreenTitleKey, "ios_idfa_explainer_title_translation_key"),
            Text(ExplainerScreenBodyKey, "ios_idfa_explainer_body_translation_key"),
            Text(ExplainerScreenYesKey, "ios_idfa_explainer_button_translation_key"),
            null);
        // Without the GDPR switch the answer only steers the sequence. A no leaves the stored
        // consent status as it was.
        if (!accepted || !ExplainerAcceptsGDPR()) return accepted;
        SDK.DataRegulations.GDPRConsentStatus = true;
        SDK.Analytics.LogEvent("GDPR_Consent", Payload());
        return true;

        static Dictionary<string, object?> Payload() => new() { ["type"] = "att_explainer_popup" };

        // The remote configuration may name another term. The built-in key is used when that term
        // is empty or has no text.
        static string Text(string key, string remoteKey) => LocalizationHelper.GetLocalizedString(key, SDK.RemoteConfig.GetString(remoteKey), false);
    }

    public static Task<bool> ShowPreEmptivePopup(string source)
    {
        return ShowPopup(source, TypePreEmptive, Text(NativeScreenTitleKey), Text(NativeScreenBodyKey), Text(NativeScreenYesKey), Text(NativeScreenNoKey));

        // Looks in the device language first, so that the question matches the system's dialog,
        // and falls back to the game's language.
        static string Text(string key) => LocalizationHelper.GetLocalizedString(key, null, true);
    }

    public static async Task<bool> ShowNativePopup(string source)
    {
        // Turns the plugin's callback into a task that can be awaited. TrySetResult ignores a
        // second callback, where SetResult would throw.
        var answer = new TaskCompletionSource<IDFAPlugin.Status>();
        IDFAPlugin.RequestAuthorization(status => answer.TrySetResult(status));
        LogScreenShow(source, TypeNative);
        // Any status other than Authorized is logged and returned as a decline.
        var accept = await answer.Task == IDFAPlugin.Status.Authorized;
        LogScreenInteraction(TypeNative, accept);
        // Not awaited, so the sequence ends without waiting for the refresh.
        if (accept) IDFAHelper.ForceRefresh().Forget();
        return accept;
    }

    public static async Task<bool> ShowPopup(string source, string type, string title, string message, string yesText, string? noText)
    {
        LogScreenShow(source, type);
        // An empty text, which GetLocalizedString returns when no translation is found, is passed
        // on as null like a missing one.
        var accept = await NativePopups.ShowPopup(title, message, yesText, string.IsNullOrEmpty(noText) ? null : noText);
        LogScreenInteraction(type, accept);
        return accept;
    }

    public static void LogScreenShow(string source, string type) =>
        SDK.Analytics.LogScreenShown(ScreenName, "type", type, new() { ["source"] = source });

    public static void LogScreenInteraction(string type, bool accept) => SDK.Analytics.LogEvent(new Event
    {
        Name = "Screen_Interaction",
        ArgumentType = "screen_element",
        ArgumentValue = accept ? "accept" : "decline",
        ScreenName = ScreenName,
        Payload = new() { ["type"] = type },
    });
}
