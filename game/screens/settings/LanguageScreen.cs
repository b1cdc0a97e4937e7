/*
 * Fills a two-column grid with one button for each language the selector knows and lets the player
 * pick one. A tap only remembers the code and redraws the buttons; the selector is told when the
 * OK button is pressed. Closing in any other way drops the pick.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Lists the languages; the chosen one counts once it is confirmed.</summary>
public sealed class LanguageScreen : UIScreen<EmptyIntent>
{
    public static readonly Template<LanguageScreen> Template = new(screen => PopupFrame.Build(
        screen, new(960, 1090), PopupFrame.Title("language/title"), screen.Close,
        screen.buttonsBackground = new("Languages")
        {
            Box = { Anchors = Anchors.Top, Size = new(840, 760), Position = new(0, -150) },
            Components = [new Grid { Columns = 2, CellSize = new(404, 140), Gap = new(24, 20), Align = Anchors.Top }],
        },
        Pieces.TextButton(ButtonStyle.Green, new(520, 160), 64, "button/ok", screen.ConfirmButtonPressed).At(Anchors.Bottom, 0, 70)));

    readonly List<LanguageButton> buttons = [];
    SceneObject buttonsBackground = null!;
    [Service] readonly LanguageSelector languageSelector = null!;
    /// <summary>
    /// Null until the first tap, which lets RefreshButtonStates tell "nothing picked" from a pick.
    /// </summary>
    string? selectedLanguageCode;

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        foreach (var code in languageSelector.Languages)
        {
            var button = LanguageButton.Template.Create();
            button.SetLanguage(code);
            button.OnClick += HandleButtonClicked;
            buttons.Add(button);
            buttonsBackground.Add(button.Object);
        }

        // Has to follow the loop, since it goes through the buttons collected there.
        RefreshButtonStates();
        TileGameAnalytics.LogLanguagePopupShown();
    }

    void HandleButtonClicked(string code)
    {
        selectedLanguageCode = code;
        RefreshButtonStates();
    }

    void ConfirmButtonPressed()
    {
        // Without a pick the language stays as it is and the screen merely closes.
        if (!string.IsNullOrEmpty(selectedLanguageCode)) languageSelector.SetCurrentLanguageCode(selectedLanguageCode);
        Close();
    }

    void RefreshButtonStates()
    {
        // Before the first tap the language in use counts as chosen, so its button starts as
        // SelectedAndCurrent.
        var chosen = selectedLanguageCode ?? languageSelector.CurrentLanguageCode;
        foreach (var button in buttons)
        {
            // With "en" in use and "de" tapped, "de" becomes Selected, "en" UnselectedAndCurrent
            // and the rest Unselected.
            button.SetState((button.Language == chosen, button.Language == languageSelector.CurrentLanguageCode) switch
            {
                (true, true) => LanguageButtonStates.SelectedAndCurrent,
                (true, false) => LanguageButtonStates.Selected,
                (false, true) => LanguageButtonStates.UnselectedAndCurrent,
                _ => LanguageButtonStates.Unselected,
            });
        }
    }
}
