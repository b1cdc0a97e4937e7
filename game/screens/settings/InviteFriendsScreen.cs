using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Shares an invitation.</summary>
public sealed class InviteFriendsScreen : UIScreen<EmptyIntent>
{
    /// <summary>Where the game can be had.</summary>
    public const string BaseLink = "https://halvark.example/tiles";

    public static readonly Template<InviteFriendsScreen> Template = new(screen => PopupFrame.Build(
        screen, new(960, 920), PopupFrame.Title("settings/invite"), screen.Close,
        Way("invite/message", 0, screen.OnClickTextMessage),
        Way("invite/whatsapp", 1, screen.OnClickWhatsApp),
        Way("invite/email", 2, screen.OnClickEmail),
        Way("invite/copy", 3, screen.OnClickCopyInvitation)));

    static string Subject => App.Current.Language.Translate("invite/subject") ?? "";

    static string Body => $"{App.Current.Language.Translate("invite/body")}\n{BaseLink}";

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        TileGameAnalytics.LogScreenShown("Share", "Map");
    }

    static SceneObject Way(string term, int index, Action clicked) =>
        Pieces.TextButton(ButtonStyle.Paper, new(800, 140), 44, term, clicked).At(Anchors.Top, 0, -150 - index * 164);

    static void Share(string eventName, string? link)
    {
        SDK.Analytics.LogEvent("Screen_Interaction", "screenElement", "share", null, "Share");
        SDK.Analytics.LogEvent(eventName);
        if (link != null) App.Current.OpenLink(link);
    }

    void OnClickTextMessage() => Share("Invite_Message", $"sms:?body={Uri.EscapeDataString(Body)}");

    void OnClickWhatsApp() => Share("Invite_WhatsApp", $"whatsapp://send?text={Uri.EscapeDataString(Body)}");

    void OnClickEmail() =>
        Share("Invite_Mail", $"mailto:?subject={Uri.EscapeDataString(Subject)}&body={Uri.EscapeDataString(Body)}");

    void OnClickCopyInvitation()
    {
        Share("Invite_Pasteboard", null);
        App.Current.Clipboard = BaseLink;
        Close();
    }
}
