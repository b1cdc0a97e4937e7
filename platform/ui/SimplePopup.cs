using Engine;

namespace Halvark.UI;

/// <summary>Asks a question with one or two buttons. Its template comes from the game.</summary>
public class SimplePopup : UIScreen<SimplePopupIntent>
{
    Action? closeAction;
    Action? yesAction;
    Action? noAction;

    public Label? Title { get; set; }

    public Label? Text { get; set; }

    public Label? YesButtonText { get; set; }

    public Label? NoButtonText { get; set; }

    public SceneObject? YesButton { get; set; }

    public SceneObject? NoButton { get; set; }

    public void YesButtonClicked() => CloseWith(yesAction);

    public void NoButtonClicked() => CloseWith(noAction);

    public override void OnClose()
    {
        App.Current.Language.Changed -= FillTexts;
        closeAction?.Invoke();
    }

    public override Event? ScreenShownEvent() => Intent.ScreenShownEvent;

    protected override void OnScreenLoading()
    {
        base.OnScreenLoading();
        FillTexts();
        App.Current.Language.Changed += FillTexts;
        if (NoButton != null) NoButton.Active = Intent.HasNoButton;
        yesAction = () => Answer(true, Intent.YesButtonAction);
        noAction = () => Answer(false, Intent.NoButtonAction);

        // Closed by the back key: "no" where there is such a button.
        closeAction = Intent.HasNoButton ? noAction : yesAction;
    }

    void Answer(bool yes, Action? act)
    {
        CloseTaskResult = yes;
        act?.Invoke();
    }

    void CloseWith(Action? action)
    {
        closeAction = action;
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
