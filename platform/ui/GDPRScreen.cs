/*
 * Logs that the consent popup was viewed, opens links pressed in its text, and on acceptance
 * stores and logs the consent before closing.
 */
using Engine;

namespace Halvark.UI;

/// <summary>Asks for consent to the processing of data. Its text holds links.</summary>
public class GDPRScreen : UIScreen<EmptyIntent>, IPressable
{
    static readonly Dictionary<string, object?> GdprTypePayload = new() { ["type"] = "gdpr_popup" };

    public Label? Text { get; set; }

    public void OnClickAccept()
    {
        AcceptGDPR();
        Close();
    }

    public virtual void PointerClick(PointerEvent e)
    {
        // Without a label, or with no link under the pointer, a press does nothing.
        if (Text?.LinkAt(e.Position, e.Camera) is { } link) App.Current.OpenLink(link);
    }

    protected virtual void AcceptGDPR()
    {
        // Set before OnClickAccept calls Close, so the result is in place when closing begins.
        CloseTaskResult = true;
        SDK.DataRegulations.GDPRConsentStatus = true;
        SDK.Analytics.LogEvent("GDPR_Consent", GdprTypePayload);
    }

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        SDK.Analytics.LogEvent("GDPR_View", GdprTypePayload);
    }
}
