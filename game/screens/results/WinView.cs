/*
 * Shows how far a won level has brought the player: a photo regains colour, a stamp marks a place
 * that is complete, and a bar fills towards a chest. Create builds the tree, and SetPlace and
 * SetProgress fill in the texts. Play sets the state from before the win and builds one sequence
 * on top of it. That sequence stays in the field show, so that Finish can bring it to its end at
 * once and OnDestroyed can stop it.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>What a won level has changed: its place regains colour, and the next chest comes nearer.</summary>
sealed class WinView : Component
{
    const float OpeningSeconds = 0.25f;

    readonly Image photo = new() { Material = PhotoColours.Regaining, Values = PhotoColours.Of(0) };
    readonly Label placeName = Texts.Heading(46);
    readonly LocalisedLabel placeNameText = new();
    readonly Stamp stamp = Stamp.Create(160);
    readonly LocalisedLabel progress = new();
    readonly ProgressBarAnimator chestBar = ProgressBarAnimator.Create(670, 56);
    readonly Label chestCount = Texts.Value(36);
    readonly LocalisedLabel chestDistance = new();
    readonly SceneObject chest = Pieces.Picture(Art.Chest, 142);
    readonly SceneObject chestProgress;
    readonly SoundEffectPlayer filled = GameMixer.Player("progress");
    readonly Particles sparks = new() { Settings = CoinEffects.Hit };
    Sequence? show;

    WinView()
    {
        chestCount.Outline = new(Inks.Ink);
        chestBar.Object.Add(Texts.Fill(chestCount));
        chestProgress = new("Way To The Chest")
        {
            Box = { Anchors = Anchors.MiddleAt(0.5f, 1), Position = new(0, -838) },
            Children =
            [
                new("Glow") { Box = { Size = new(300), Position = new(310, 14) }, Components = [new Image { Sprite = Art.Glow, Color = Inks.Sun.WithAlpha(0.6f) }] },
                chestBar.Object.At(Anchors.Center, -25),
                chest.At(Anchors.Center, 310, 14),
                new("Sparks") { Box = { Position = new(310, 14) }, Components = [sparks] },
                Texts.Place(Line(34), null, Anchors.Center, new(560, 50), new(-60, -66)),
            ],
        };
        // The holder of this text must stay the last child in the list above, or the text would be
        // added to another object.
        chestProgress.Children[^1].Add(chestDistance);
    }

    public static WinView Create()
    {
        var view = new WinView();
        var name = Texts.Place(view.placeName, null, Anchors.MiddleAt(0.5f, 0.125f), new(380, 70));
        name.Add(view.placeNameText);
        var tape = Pieces.Picture(Art.Tape, 56).At(Anchors.MiddleAt(0.07f, 0.955f));
        tape.Degrees = new(0, 0, 22);
        var text = Texts.Place(Texts.Heading(52), null, Anchors.MiddleAt(0.5f, 1), new(800, 70), new(0, -743));
        text.Add(view.progress);
        _ = new SceneObject("Win")
        {
            Box = { Anchors = Anchors.Fill },
            Components = [view, view.filled],
            Children =
            [
                PhotoPicture.Build(view.photo, 548, tilt: 3.5f, name, tape, view.stamp.Object.At(Anchors.MiddleAt(1.06f, 0.25f))).At(Anchors.MiddleAt(0.5f, 1), 0, -386),
                view.chestProgress,
                text,
            ],
        };
        return view;
    }

    /// <summary>How high the paper must be.</summary>
    public static float HeightFor(ResultScreenRewardProgressData? chestData) => chestData == null ? 876 : 1046;

    /// <param name="name">As the server calls the place.</param>
    public void SetPlace(Sprite? picture, string? name)
    {
        photo.Sprite = picture;
        Texts.SetPlace(placeNameText, name);
    }

    /// <summary>
    /// Null gives an empty term and an empty parameter, since a null number is written as an empty
    /// string.
    /// </summary>
    public void SetProgress(ResultScreenSagaProgressData? saga)
    {
        progress.Term = saga?.LocalizationKey ?? "";
        progress.Set("Param0", $"{saga?.LevelNumber}");
    }

    /// <summary>Completes when all has been shown. The parts of the place that have their colours go from 0 to 1.</summary>
    public Task Play(float colouredBefore, float colouredNow, ResultScreenRewardProgressData? chestData)
    {
        photo.Values = PhotoColours.Of(colouredBefore);
        // A place that had all its colours before this win has its stamp from the start; otherwise
        // the stamp stays hidden until it falls.
        stamp.Object.Active = colouredBefore >= 1;
        show = new Sequence().Pause(OpeningSeconds).Call(filled.Play).Then(PhotoColours.Rise(photo, colouredBefore, colouredNow, 0.7f));
        chestProgress.Active = chestData != null;
        if (chestData != null) show.With(ShowWayToChest(chestData));
        // Only a win that completes the place brings the stamp down: from 0.8 to 1 it falls, from
        // 1 to 1 it is there already, and from 0.4 to 0.6 there is none.
        if (colouredNow >= 1 && colouredBefore < 1) show.Then(stamp.Fall());
        return show.Ended;
    }

    /// <summary>All that is still to come, now.</summary>
    public void Finish() => show?.Kill(finish: true);

    /// <summary>
    /// Stops the show without finishing it, so that its steps do not go on for a view that is gone.
    /// </summary>
    protected override void OnDestroyed() => show?.Kill();

    static Label Line(float size)
    {
        var label = Texts.Sentence(size);
        label.Wraps = false;
        return label;
    }

    /// <summary>
    /// Builds the part that runs beside the return of the colours. The chest swells and sparks only
    /// when no levels are left before it.
    /// </summary>
    Sequence ShowWayToChest(ResultScreenRewardProgressData data)
    {
        var isReached = data.LevelsUntilNextChest == 0;
        // A chest that is reached needs no text, and one last level has a term of its own, apart
        // from that for larger numbers.
        chestDistance.Term = isReached ? "" : data.LevelsUntilNextChest == 1 ? "win_popup/chest_progress/last" : "win_popup/chest_progress";
        chestDistance.Set("Param0", $"{data.LevelsUntilNextChest}");
        // Runs while Play is still building the sequence, so the bar shows the old progress during
        // the opening pause and does not jump when the tween starts.
        Fill(data.PreviousChestProgress);
        var way = new Sequence().Then(Tween.To(this, () => data.PreviousChestProgress, Fill, data.ChestProgress, 0.55f).Ease(Ease.OutCubic));
        return isReached
            ? way.Call(sparks.Play).Then(chest.ScaleTo(1.3f, 0.12f).Ease(Ease.OutQuad)).Then(chest.ScaleTo(1.15f, 0.12f).Ease(Ease.InOutQuad))
            : way;

        void Fill(float part)
        {
            chestBar.SetTo(part);
            // The count comes from the same part as the bar, so the two move together. With 10
            // levels, 0.34 gives 3.4 and shows 3/10; a half goes to the even number, so 0.25 gives
            // 2.5 and shows 2/10.
            chestCount.Text = $"{(int)MathF.Round(part * data.Levels)}/{data.Levels}";
        }
    }
}
