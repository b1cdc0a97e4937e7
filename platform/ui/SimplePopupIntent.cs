using Halvark.TechArt;

namespace Halvark.UI;

/// <summary>A question or a message. A key, when set, wins over the text beside it.</summary>
public class SimplePopupIntent
{
    public bool HasNoButton { get; set; } = true;

    public string Title { get; set; } = "Warning";

    public string? Message { get; set; }

    public string YesButtonText { get; set; } = "Yes";

    public string NoButtonText { get; set; } = "No";

    public string? TitleKey { get; set; }

    public string? MessageKey { get; set; }

    public string? YesButtonTextKey { get; set; }

    public string? NoButtonTextKey { get; set; }

    public Action? YesButtonAction { get; set; }

    public Action? NoButtonAction { get; set; }

    public Event? ScreenShownEvent { get; set; }

    /// <summary>Where "yes" is the only button, it is done whatever the answer.</summary>
    internal Action? ActionFor(bool isYes) => isYes || !HasNoButton ? YesButtonAction : NoButtonAction;

    internal (string Title, string Message, string Yes, string No) Localised() => (
        LocalizationUtils.GetLocalizedText(TitleKey, Title),
        LocalizationUtils.GetLocalizedText(MessageKey, Message ?? ""),
        LocalizationUtils.GetLocalizedText(YesButtonTextKey, YesButtonText),
        LocalizationUtils.GetLocalizedText(NoButtonTextKey, NoButtonText));
}
