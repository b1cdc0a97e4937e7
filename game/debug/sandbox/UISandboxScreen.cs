/*
 * Lays a transparent panel of buttons over the level, each of which plays a result sequence, opens
 * a screen of the running event or changes the language. The event comes with the intent, while
 * the win and lose sequences are run by a TestSequence made when the screen has loaded.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>For whoever draws the screens of an event: a button opens each.</summary>
public sealed class UISandboxScreen : UIScreen<UISandboxIntent>
{
    public static readonly Template<UISandboxScreen> Template = new(screen =>
    {
        screen.Transparent = true;
        return new("Sandbox")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen],
            Children =
            [
                new("Ground")
                {
                    // Nine buttons fill three rows of three: 3 * 330 + 2 * 12 = 1014 of the 1054
                    // in width, and 3 * 124 + 2 * 12 = 396 of the 460 in height. A tenth button
                    // would need a fourth row and a taller card.
                    Box = { Anchors = Anchors.Bottom, Size = new(1054, 460), Position = new(0, 24) },
                    Components = [new Image { Sprite = Art.Card }, new HitArea(), new Grid { CellSize = new(330, 124), Columns = 3, Gap = new(12, 12), Align = Anchors.Center }],
                    Children =
                    [
                        Button("Win", () => screen.sequence.TriggerWithWinAndButtons()),
                        Button("Win, chest", () => screen.sequence.TriggerWithProgressBarThenWinAndButtons()),
                        Button("Lose", () => screen.sequence.TriggerWithLose(GameCompletionResult.LossRevivable)),
                        Button("Lose, the end", () => screen.sequence.TriggerWithLose(GameCompletionResult.Loss)),
                        Button("Give up", screen.ShowConfirmation),
                        Button("Intro", () => screen.Intent.Running.ShowIntro()),
                        Button("Goals", () => screen.Intent.Running.ShowProgressionScreen()),
                        Button("English", screen.SetLanguageToEnglish),
                        Button("Random language", screen.SetLanguageToRandom),
                    ],
                },
            ],
        };
    });

    /// <summary>
    /// The buttons read this field when clicked, not when the template is built, so it may be empty
    /// until OnScreenLoaded.
    /// </summary>
    TestSequence sequence = null!;

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        sequence = new(Navigation);
    }

    static SceneObject Button(string text, Action clicked)
    {
        var label = Texts.On(ButtonStyle.Paper, 38);
        label.Text = text;
        return Pieces.Button(text, ButtonStyle.Paper, new(330, 124), clicked, Texts.Fill(label));
    }

    /// <summary>
    /// The callbacks do nothing, so closing or reviving here changes no game.
    /// </summary>
    void ShowConfirmation() => Intent.Running.ShowConfirmationScreen(GameCompletionResult.LossRevivable, new(Intent.Running.EventType)
    {
        AdPlacementForRevive = "",
        OnPopupClose = () => { },
        OnReviveFinish = () => { },
    });

    void SetLanguageToEnglish() => App.Current.Language.Code = "en";

    void SetLanguageToRandom()
    {
        var enabled = App.Current.Language.All.Where(language => language.Enabled).ToList();
        // The language in use takes part in the draw as well, so a click may change nothing.
        var picked = enabled[App.Current.Random.Next(enabled.Count)];
        App.Current.Language.Code = picked.Code;
        Log.Info($"Random language: Picked {picked.Code}");
    }
}
