/*
 * Shows the won piece with a photo on it above a line of text; Create builds the tree, and Play
 * runs the drop and then the stamp.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>The piece of a scrapbook that a won daily challenge brings: it drops onto the paper and is stamped.</summary>
sealed class WonPieceView : Component
{
    const float OpeningSeconds = 0.12f;

    readonly SceneObject piece = new("Piece")
    {
        Box = { Anchors = Anchors.MiddleAt(0.5f, 1), Size = new(370), Position = new(0, -335) },
        Degrees = new(0, 0, 3.5f),
        Components = [new Image { Sprite = Art.PieceOfToday }],
    };

    readonly Stamp stamp = Stamp.Create(210);

    public static WonPieceView Create()
    {
        var view = new WonPieceView();
        view.piece.Add(Pieces.Picture(Art.Photo, 230));
        // As a child of the piece, the stamp takes on its tilt and scale.
        view.piece.Add(view.stamp.Object.At(Anchors.MiddleAt(0.95f, 0.2f)));
        _ = new SceneObject("Won Piece")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [view],
            Children = [view.piece, Texts.Place(Texts.Heading(46), "daily_challenge/piece_won", Anchors.Bottom, new(820, 70), new(0, 84))],
        };
        return view;
    }

    public void Play()
    {
        // Zero scale hides the piece during the pause. OutBack then carries it a little past full
        // size before it settles, and only then does the stamp fall.
        piece.Scale = Vector3.Zero;
        new Sequence().Pause(OpeningSeconds).Then(piece.ScaleTo(1, 0.35f).Ease(Ease.OutBack)).Then(stamp.Fall());
    }
}
