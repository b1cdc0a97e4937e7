/*
 * Shows one card with two icon counts on a transparent screen, and pressing the card closes it.
 * The template stores the card's label in a field, which OnScreenLoaded then fills from the
 * difficulty service. The counts are read only at that moment, so later changes do not appear.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Shows testers how the difficulty of the level was adjusted.</summary>
public sealed class DebugPlayInfoScreen : UIScreen<EmptyIntent>
{
    public static readonly Template<DebugPlayInfoScreen> Template = new(screen =>
    {
        screen.Transparent = true;
        return new("Debug Play Info")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [screen],
            Children =
            [
                Pieces.Button("Card", ButtonStyle.Paper, new(520, 160), screen.Close, Texts.Fill(screen.text = Texts.Sentence(34))).At(Anchors.Top, 0, -250),
            ],
        };
    });

    Label text = null!;
    [Service] readonly IDifficultyAdjustment difficultyAdjustment = null!;

    protected override void OnScreenLoaded()
    {
        base.OnScreenLoaded();
        text.Text = $"Icons: {difficultyAdjustment.TileIconsCountAdjusted}\nDefault Icons: {difficultyAdjustment.TileIconsCountDefault}";
    }
}
