/*
 * Builds the switch rows, the language button and the underlined links that SettingsScreen puts
 * together. The methods keep no state: each call makes new scene objects and wires in the toggle
 * or the action it was given.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The lines that the settings are made of.</summary>
static class SettingsParts
{
    /// <summary>
    /// The term serves both as the object's name and as the label's text. The disc starts at 30 and
    /// is 92 wide, so it ends at 122, and the label at 150 clears it by 28.
    /// </summary>
    public static SceneObject SwitchRow(string term, Sprite glyph, string color, HalvarkToggle toggle)
    {
        var label = Texts.Heading(48);
        label.Align = Anchors.Left;
        return new(term)
        {
            Box = { Size = new(808, 130) },
            Components = [new Image { Sprite = Art.Inset }],
            Children =
            [
                new("Glyph")
                {
                    Box = { Anchors = Anchors.Left, Size = new(92, 92), Position = new(30, 0) },
                    Components = [new Image { Sprite = Art.Disc, Color = Color.Parse(color) }],
                    Children = [Pieces.Picture(glyph, 56)],
                },
                Texts.Place(label, term, Anchors.Left, new(440, 80), new(150, 0)),
                Pieces.Switch(toggle, new(-20, 0)),
            ],
        };
    }

    /// <summary>
    /// LanguageFlag looks for an Image on its own object, so the two must stay together in "Flag".
    /// The row sizes its children, hence the preferred size of 66.
    /// </summary>
    public static SceneObject LanguageButton(Action clicked) => Pieces.Button("Language", ButtonStyle.Paper, new(828, 140), clicked, new SceneObject("Row")
    {
        Box = { Anchors = Anchors.Fill, Position = new(0, 4) },
        Components = [new Row { Gap = new(24, 0), SizesChildren = true }],
        Children =
        [
            new("Flag") { Components = [new Image(), new LanguageFlag(), new LayoutSize { Preferred = new(66) }] },
            Texts.Fill(Texts.On(ButtonStyle.Paper, 46), "change_language/language_name"),
        ],
    });

    /// <summary>An underlined text.</summary>
    public static SceneObject Link(string term, Action clicked)
    {
        // The line is a child of the text object, whose width follows its content, so the
        // underline is as long as the words in any language. The button sits on the outer box of
        // 400 by 96, which makes the tappable area larger than the text.
        var label = Texts.Heading(34);
        label.Color = Inks.Link;
        return new(term)
        {
            Box = { Size = new(400, 96) },
            Components = [new HalvarkButton { Clicked = clicked }],
            Children =
            [
                new("Text")
                {
                    Box = { Size = new(0, 60) },
                    Components = [label, new LocalisedLabel { Term = term }, new FitToContent { Width = true }],
                    Children = [new("Line") { Box = { Anchors = Anchors.FillBottom, Size = new(0, 3) }, Components = [new Image { Color = Inks.Link }] }],
                },
            ],
        };
    }
}
