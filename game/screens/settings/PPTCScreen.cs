/*
 * Shows the terms in a popup whose frame gets null where other screens pass their close action. On
 * loading, the title, text and button label may take other terms from the configuration. Accepting
 * records the consent, logs it and closes the screen.
 */
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Asks for agreement to the terms and the privacy policy. There is no other way on than to agree, or to leave it for another day.</summary>
public sealed class PPTCScreen : UIScreen<EmptyIntent>
{
    public static readonly Template<PPTCScreen> Template = new(screen => PopupFrame.Build(
        screen, new(960, 660), PopupFrame.Title("pp_tc_popup/header", screen.title = Texts.Title()), null,
        new("Body")
        {
            Box = { Anchors = Anchors.Top, Size = new(780, 260), Position = new(0, -120) },
            Components = [Texts.Sentence(42), screen.body = new() { Term = "pp_tc_popup/description" }, new HitArea(), new ProcessTextLinkClicks()],
        },
        screen.button = Pieces.TextButton(ButtonStyle.Green, new(480, 160), 64, "pp_tc_popup/accept_button", screen.OnAcceptClicked).At(Anchors.Bottom, 0, 80)));

    /// <summary>
    /// One dictionary shared by all the events, so nothing should change its content.
    /// </summary>
    static readonly Dictionary<string, object?> GdprTypePayload = new() { ["type"] = "pp_t&c_popup" };

    [Service] readonly DataRegulationsManager dataRegulationsManager = null!;
    Label title = null!;
    LocalisedLabel body = null!;
    SceneObject button = null!;

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        var config = TileGameConfig.PrivacyPolicyConfig;
        Use(title.Object.Get<LocalisedLabel>(), config.TitleTranslationKey);
        Use(body, config.BodyTranslationKey);
        Use(button.Below<LocalisedLabel>().First(), config.ButtonTranslationKey);

        // Hands over the label's present term along with the configured key, so the term set in
        // the template is the one to fall back on. A missing label is skipped.
        static void Use(LocalisedLabel? label, string? key)
        {
            if (label != null) label.Term = TileGameLocalization.GetRelevantKey(key, label.Term);
        }
    }

    void OnAcceptClicked()
    {
        // Result and consent are set before Close, so both are in place when the closing begins.
        CloseTaskResult = true;
        dataRegulationsManager.GDPRConsentStatus = true;
        SDK.Analytics.LogEvent("GDPR_Consent", GdprTypePayload);
        Close();
    }
}
