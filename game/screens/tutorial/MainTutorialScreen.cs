/*
 * Lays a card with the match-three hint over the bottom part of the screen below. All of it is
 * built in the template, and nothing here closes it.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Tells new players what to do, above the board that they do it on.</summary>
public sealed class MainTutorialScreen : AddressableUiScreen<EmptyIntent>
{
    public static readonly Template<MainTutorialScreen> Template = new(screen =>
    {
        screen.Transparent = true;
        // The back key must not take the hint away, so whoever opened the screen has to close it.
        screen.AndroidBackClosesScreen = false;
        return new("Main Tutorial")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen],
            Children =
            [
                new("Card")
                {
                    Box = { Anchors = Anchors.Bottom, Size = new(836, 196), Position = new(0, 610) },
                    Components = [new Image { Sprite = Art.Card }],
                    Children = [Texts.Place(Hint(), "tutorial/match_three", Anchors.Fill, new(-100, -60), new(0, 6))],
                },
            ],
        };
    });

    static Label Hint()
    {
        var label = Texts.Sentence(48);
        label.Color = Inks.Ink;
        return label;
    }
}
