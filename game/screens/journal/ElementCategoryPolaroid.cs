/*
 * Shows one category in the journal's list as a tilted photo with tape, title, progress, padlock
 * and stamp. ModelUpdated first sets the state from before any news by calling Show, then PlayNews
 * moves on to the new state by calling Show again from within a sequence. The running sequence is
 * kept in news, so that a new model or the end of the cell can stop it.
 */
using System.Globalization;
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>A category on a page of the journal: a photo that regains its colours as its places are done.</summary>
public sealed class ElementCategoryPolaroid : ListViewCell<ElementCategoryPolaroidModel>
{
    /// <summary>The page lies still by then.</summary>
    const float SecondsBeforeNews = 0.6f;

    static readonly Sprite Tape = Sprite.Svg("art/parts/tape-plain", 180, 52);

    /// <summary>Degrees of photo and tape, and where the tape sticks: no two neighbours are alike.</summary>
    static readonly (float Photo, float Tape, float At)[] Poses = [(3.5f, 4, 0.48f), (-2.6f, -5, 0.55f), (-2.4f, 33, 0.13f), (3, 1, 0.4f)];

    public static readonly Template<ElementCategoryPolaroid> Template = new(cell =>
    {
        cell.progress = ProgressBarAnimator.Create(290, 58);
        cell.progress.Object.Add(Texts.Fill(cell.progressText));
        cell.title = Texts.Place(Texts.Heading(46), null, Anchors.MiddleAt(0.5f, 0.11f), new(390, 70));
        cell.title.Add(cell.titleText);
        // Built without a tilt, since ModelUpdated turns the photo by the cell's pose.
        cell.photo = PhotoPicture.Build(cell.image, 520, tilt: 0,
            cell.tape = new("Tape") { Box = { Size = Art.Fit(Tape, 52) }, Components = [new Image { Sprite = Tape }, cell.ribbon] },
            cell.title,
            cell.progress.Object.At(Anchors.MiddleAt(0.5f, 0.235f)),
            cell.padlock = Pieces.Picture(Art.Lock, 140).At(Anchors.MiddleAt(0.5f, 0.6f)),
            cell.stamp.Object.At(Anchors.MiddleAt(0.86f, 0.78f)),
            cell.redPip = Pieces.Picture(Art.Pip, 66).At(Anchors.MiddleAt(0.97f, 0.97f)),
            new("Effects") { Components = [cell.scraps, cell.opened] });
        return new("Category")
        {
            Box = { Size = new(470, 560) },
            Components = [cell, cell.button, ButtonLook.CreateAnimation(), PhotoPicture.Pressable(cell.photo), Pieces.Clicks(), new HitArea()],
            Children = [cell.photo],
        };
    });

    readonly HalvarkButton button = new();
    readonly Image image = new() { Material = PhotoColours.Regaining };
    readonly MultiplyGradientColor ribbon = new();
    readonly LocalisedLabel titleText = new();
    readonly Label progressText = Texts.Value(36);
    readonly Particles scraps = new() { Settings = MapEffects.Scraps };
    readonly SoundEffectPlayer opened = GameMixer.Player("progress");
    readonly Stamp stamp = Stamp.Create(132);
    ProgressBarAnimator progress = null!;
    Sequence? news;
    SceneObject photo = null!, tape = null!, title = null!, padlock = null!, redPip = null!;

    public event Action<int>? CategoryClicked;

    /// <summary>
    /// Between 0 and 1 as long as no more photos are unlocked than there are: 3 of 4 give 0.75. Max
    /// keeps a category with a total of 0 from dividing by zero, and the cast avoids whole-number
    /// division.
    /// </summary>
    float Part => Model.UnlockedPolaroids / (float)Math.Max(1, Model.TotalPolaroids);

    /// <summary>
    /// Added once per cell. Model is read at the click, so the handler follows later model changes.
    /// </summary>
    protected override void OnCreated() => button.Clicked += () => CategoryClicked?.Invoke(Model.Id);

    protected override void ModelUpdated()
    {
        // Repeats after four cells: index 5 takes pose 1 and leans by -2.6 degrees.
        var pose = Poses[Index % Poses.Length];
        photo.Degrees = new(0, 0, pose.Photo);
        (tape.Degrees, tape.Box.Anchors) = (new(0, 0, pose.Tape), Anchors.MiddleAt(pose.At, 0.985f));
        ribbon.SetGradientColor(Model.GradientColor);
        image.Sprite = Model.CategoryImage;
        progressText.Outline = new(Inks.Leather);
        progressText.Text = string.Create(CultureInfo.InvariantCulture, $"{Model.UnlockedPolaroids}/{Model.TotalPolaroids}");
        button.Interactable = Model.Unlocked;
        redPip.Active = Model is { Unlocked: true, Unseen: true };
        // A sequence still running belongs to the previous model, and its callbacks would
        // overwrite the state set next.
        news?.Kill();
        // News still to be played is held back: a category about to unlock appears locked, and one
        // about to be completed appears with its progress bar and no stamp.
        Show(Model.Unlocked && !Model.TriggerUnlockAnimation, Model.Completed && !Model.TriggerCompleteAnimation);
        if (Model.TriggerUnlockAnimation || Model.TriggerCompleteAnimation) PlayNews();
    }

    /// <summary>
    /// The callbacks of the sequence touch objects of this cell and must not outlive it.
    /// </summary>
    protected override void OnDestroyed() => news?.Kill();

    void Show(bool isUnlocked, bool isCompleted)
    {
        // A locked category has a title if the level that opens it is known: with 40 it reads as
        // that level's label, without a level it is hidden.
        title.Active = isUnlocked || Model.OpeningLevel != null;
        titleText.Term = isUnlocked ? Model.CategoryNameKey : "2.02/home/play_level_n";
        titleText.Set("Param0", $"{Model.OpeningLevel}");
        progress.SetTo(Part);
        // Gives way to the stamp once the category is complete.
        progress.Object.Active = isUnlocked && !isCompleted;
        padlock.Active = !isUnlocked;
        stamp.Object.Active = isCompleted;
        // PlayNews leaves the padlock at 1.4, so both scales are reset for the next use.
        padlock.Scale = stamp.Object.Scale = new(1);
        image.Values = PhotoColours.Of(!isUnlocked ? 0 : Part);
    }

    /// <summary>The lock gives way and the colours rise; a stamp says that no photo is missing any more.</summary>
    void PlayNews()
    {
        news = new Sequence().Pause(SecondsBeforeNews);
        if (Model.TriggerUnlockAnimation)
        {
            // The lock shakes and swells for 0.42 seconds, then Show removes it and brings the
            // title and the progress. The colours rise to Part, so a category with 1 of 4 photos
            // stops at 0.25.
            news.Then(padlock.ShakeRotation(0.3f, new(0, 0, 24)))
                .Then(padlock.ScaleTo(1.4f, 0.12f).Ease(Ease.OutQuad))
                .Call(() => Show(isUnlocked: true, isCompleted: false))
                .Call(opened.Play)
                .Then(PhotoColours.Rise(image, 0, Part, 0.7f));
        }

        // Joins the end of the same sequence, so with both triggers the unlocking plays first.
        // Show must come before the fall, because the stamp is inactive until then.
        if (Model.TriggerCompleteAnimation) news.Call(() => Show(isUnlocked: true, isCompleted: true)).Then(stamp.Fall()).Call(scraps.Play);
    }
}
