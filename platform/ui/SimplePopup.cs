/*
 * Shows the intent's texts in whichever labels the template has, and runs the action for the
 * answer when it closes. A button stores its answer in CloseTaskResult and then closes the popup.
 * OnClose picks the action from that value, so closing without a button uses the answer preset
 * while loading.
 */
using Engine;

namespace Halvark.UI;

/// <summary>Asks a question with one or two buttons. Its template comes from the game.</summary>
public class SimplePopup : UIScreen<SimplePopupIntent>
{
    public Label? Title { get; set; }

    public Label? Text { get; set; }

    public Label? YesButtonText { get; set; }

    public Label? NoButtonText { get; set; }

    public SceneObject? YesButton { get; set; }

    public SceneObject? NoButton { get; set; }

    public void YesButtonClicked() => CloseWith(isYes: true);

    public void NoButtonClicked() => CloseWith(isYes: false);

    public override void OnClose()
    {
        // Pairs with the subscription made while loading; without it, a language change would
        // still call into the closed popup.
        App.Current.Language.Changed -= FillTexts;
        Intent.ActionFor(CloseTaskResult)?.Invoke();
    }

    public override Event? ScreenShownEvent() => Intent.ScreenShownEvent;

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        FillTexts();
        App.Current.Language.Changed += FillTexts;
        if (NoButton != null) NoButton.Active = Intent.HasNoButton;

        // The answer of the back key: "no" where there is such a button.
        CloseTaskResult = !Intent.HasNoButton;
    }

    void CloseWith(bool isYes)
    {
        // Must precede Close, because OnClose and CloseTask take their answer from it.
        CloseTaskResult = isYes;
        Close();
    }

    void FillTexts()
    {
        var texts = Intent.Localised();
        Fill(Title, texts.Title);
        Fill(Text, texts.Message);
        Fill(YesButtonText, texts.Yes);
        Fill(NoButtonText, texts.No);

        static void Fill(Label? label, string text)
        {
            if (label != null) label.Text = text;
        }
    }
}
