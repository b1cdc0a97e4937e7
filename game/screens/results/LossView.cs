/*
 * Holds both faces of a loss in one object: the hand with a revive offer and two wide buttons, or
 * just a small button and a large replay button. Create builds both at once around the revive
 * buttons it is given. Show then switches one face on and the other off, and returns the height
 * that the frame must take.
 */
using Engine;

namespace Tiles;

/// <summary>Tells why a game is lost. Once in a game the last tiles can go back to the board; after that there is only another try.</summary>
public sealed class LossView : Component
{
    const float RevivableHeight = 1294;
    const float FinalHeight = 470;

    readonly HandPicture hand = HandPicture.Create();
    /// <summary>
    /// Switched together by Show. A part that belongs to the revivable face has to be in this
    /// array, or it stays visible after a final loss.
    /// </summary>
    SceneObject[] revivableParts = [];
    SceneObject finalButtons = null!;
    ButtonVisuals replayButtonVisuals = null!;

    public static LossView Create(SceneObject reviveButtons, WaySign sign, Action home, Action replay)
    {
        var view = new LossView();
        var tryAgain = Pieces.PlayButton(new(520, 156), "result_screen_loss/replay", replay);
        tryAgain.Name = "Replay";
        // Only the large replay button changes its look for a hard level; the wide one beside the
        // revive offer does not.
        view.replayButtonVisuals = tryAgain.Get<ButtonVisuals>()!;
        view.finalButtons = ResultButtons.Row(ResultButtons.Small(sign, home), tryAgain);
        view.hand.Object.At(Anchors.MiddleAt(0.5f, 1), 0, -300).Scale = new(0.83f);
        view.revivableParts =
        [
            view.hand.Object,
            Offer(reviveButtons),
            ResultButtons.Row(
                ResultButtons.Wide(sign, home), ResultButtons.Wide(WaySign.Replay, replay)),
        ];
        // The result is dropped because the view knows its object from here on; callers reach it
        // through view.Object.
        _ = new SceneObject("Loss")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [view],
            Children =
            [
                Texts.Place(Texts.Heading(46), "result_screen_loss/hand_full", Anchors.MiddleAt(0.5f, 1), new(800, 70), new(0, -153)),
                .. view.revivableParts,
                view.finalButtons,
            ],
        };
        return view;
    }

    /// <summary>Answers how high the paper must be.</summary>
    public float Show(bool isRevivable, bool isHardLevel)
    {
        // The two faces take opposite values, so exactly one is active. The heading belongs to
        // neither and shows in both.
        foreach (var part in revivableParts) part.Active = isRevivable;
        finalButtons.Active = !isRevivable;
        replayButtonVisuals.SetHardLevelVisuals(isHardLevel);
        // The tiles are drawn only when the hand can be seen.
        if (isRevivable) hand.Show();
        return isRevivable ? RevivableHeight : FinalHeight;
    }

    /// <summary>
    /// Frames the revive buttons with a lifebuoy over its rays, a heading and a line of text. The
    /// tape is the last child, after all that it may overlap.
    /// </summary>
    static SceneObject Offer(SceneObject buttons)
    {
        var tape = Pieces.Picture(Art.Tape, 46).At(Anchors.MiddleAt(0.08f, 1));
        tape.Degrees = new(0, 0, 7);
        return new("Offer")
        {
            Box = { Anchors = Anchors.Top, Size = new(866, 600), Position = new(0, -440) },
            Components = [new Image { Sprite = Art.Card }],
            Children =
            [
                new("Rays") { Box = { Anchors = Anchors.MiddleAt(0.5f, 0.77f), Size = new(400) }, Components = [new Image { Sprite = Art.Rays, Color = Inks.Sun.WithAlpha(0.45f) }] },
                Pieces.Picture(Art.Lifebuoy, 190).At(Anchors.MiddleAt(0.5f, 0.77f)),
                Texts.Place(Texts.Heading(56), "result_screen_loss/keep_going", Anchors.Center, new(780, 76), new(0, 8)),
                Texts.Place(Texts.Sentence(33), "result_screen_loss/tiles_go_back", Anchors.Center, new(780, 80), new(0, -72)),
                buttons.At(Anchors.Bottom, 0, 32),
                tape,
            ],
        };
    }
}
