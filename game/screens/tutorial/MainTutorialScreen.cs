using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Tells new players what to do, above the board that they do it on.</summary>
public sealed class MainTutorialScreen : AddressableUiScreen<EmptyIntent>
{
    public static readonly Template<MainTutorialScreen> Template = new(screen =>
    {
        screen.Transparent = true;
        screen.AndroidBackClosesScreen = false;
        return new("Main Tutorial")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen],
            Children =
            [
                new("Card")
                {
                    Box = { Anchors = Anchors.Top, Size = new(860, 190), Position = new(0, -210) },
                    Components = [new Image { Sprite = Art.Card }],
                    Children = [Texts.Place(Texts.Sentence(42), "tutorial/match_three", Anchors.Fill, new(-100, -60), new(0, 6))],
                },
            ],
        };
    });
}
