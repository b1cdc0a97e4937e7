/*
 * Offers four ways to pass on the invitation: three open another program through a link with the
 * text filled in, the fourth puts the address on the clipboard. The link buttons run through
 * Share, which logs the tap and opens the link; when that fails, a popup offers copying instead.
 * Both routes to the clipboard end in Copy, which also changes the label of the copy button.
 */
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Shares an invitation.</summary>
public sealed class InviteFriendsScreen : UIScreen<EmptyIntent>
{
    /// <summary>Where the game can be had.</summary>
    public const string BaseLink = "https://halvark.example/tiles";

    const string CopyTerm = "invite/copy";

    public static readonly Template<InviteFriendsScreen> Template = new(screen => PopupFrame.Build(
        screen, new(960, 920), PopupFrame.Title("settings/invite"), screen.Close,
        Way("invite/message", 0, screen.OnClickTextMessage),
        Way("invite/whatsapp", 1, screen.OnClickWhatsApp),
        Way("invite/email", 2, screen.OnClickEmail),
        screen.copyButton = Way(CopyTerm, 3, screen.OnClickCopyInvitation)));

    SceneObject copyButton = null!;

    static string Subject => App.Current.Language.Translate("invite/subject") ?? "";

    static string Body => $"{App.Current.Language.Translate("invite/body")}\n{BaseLink}";

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        TileGameAnalytics.LogScreenShown("Share", "Map");
    }

    /// <summary>
    /// Each button is 140 high and sits 164 below the one before, which leaves a gap of 24; index 2
    /// lies at -150 - 328 = -478.
    /// </summary>
    static SceneObject Way(string term, int index, Action clicked) =>
        Pieces.TextButton(ButtonStyle.Paper, new(800, 140), 44, term, clicked).At(Anchors.Top, 0, -150 - index * 164);

    static void LogShare(string eventName)
    {
        SDK.Analytics.LogEvent("Screen_Interaction", "screenElement", "share", null, "Share");
        SDK.Analytics.LogEvent(eventName);
    }

    /// <summary>
    /// Escaping keeps spaces, line breaks and &amp; inside the one parameter; the line break before
    /// the address becomes %0A.
    /// </summary>
    void OnClickTextMessage() => Share("Invite_Message", $"sms:?body={Uri.EscapeDataString(Body)}");

    void OnClickWhatsApp() => Share("Invite_WhatsApp", $"whatsapp://send?text={Uri.EscapeDataString(Body)}");

    void OnClickEmail() =>
        Share("Invite_Mail", $"mailto:?subject={Uri.EscapeDataString(Subject)}&body={Uri.EscapeDataString(Body)}");

    void OnClickCopyInvitation()
    {
        LogShare("Invite_Pasteboard");
        Copy();
    }

    void Share(string eventName, string link)
    {
        // Logged before the link is tried, so the events count attempts, opened or not.
        LogShare(eventName);
        if (!App.Current.OpenLink(link)) OfferToCopy().Forget();
    }

    async Task OfferToCopy()
    {
        var wantsLink = await Navigation.ShowPopup<SimplePopup>(new()
        {
            TitleKey = "settings/invite",
            MessageKey = "invite/no_program",
            YesButtonTextKey = CopyTerm,
            NoButtonTextKey = "support/close",
        });
        // Calls Copy directly, so this route adds no Invite_Pasteboard event.
        if (wantsLink) Copy();
    }

    void Copy()
    {
        App.Current.Clipboard = BaseLink;
        // Single throws unless exactly one localised label lies below the button.
        copyButton.Below<LocalisedLabel>().Single().Term = "invite/copied";
    }
}
