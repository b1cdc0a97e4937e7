/*
 * Shows one scrapbook picture as a list cell, with the pieces that cover it, a postmark and a
 * backpack for its prizes. ModelUpdated builds the pieces on the first update and afterwards only
 * passes on the state of the model. The animator has two layers: the lower one lets a gleam run
 * over the picture being filled, the upper one plays the completion. The clips move nothing by
 * themselves but call the Pose methods, SetActive, SetInactive and Celebrate, so timing lives in
 * the clips and looks in those methods.
 */
using System.Numerics;
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>A picture of the scrapbook on its page. Its pieces cover it until they are won.</summary>
public sealed class DailyChallengePicture : ListViewCell<DailyChallengePictureModel>
{
    const float CellHeight = 832;
    const float PictureInactiveScale = 0.9f;
    const float FocusSeconds = 0.5f;
    const float GlareSeconds = 0.7f;
    const float PostmarkAt = 0.9f;
    const float PostmarkSeconds = 0.18f;
    const float CompletionSeconds = 2;

    /// <summary>Of the picture without its white edge.</summary>
    static readonly Vector2 PhotoSize = new(920, 700);
    /// <summary>
    /// On each side, so it is added twice: the whole print measures 956 by 736.
    /// </summary>
    static readonly Vector2 EdgeSize = new(18);

    /// <summary>
    /// Has to match the name of the resting state in the upper layer, which WaitForGlareEnd waits
    /// for.
    /// </summary>
    static readonly int Empty = NameHash.Of("Empty");
    static readonly Color PostmarkInk = Color.Parse("#B02F48");
    static readonly Sprite Print = Sprite.Svg("art/parts/print", 200, 200, new(80));
    static readonly Sprite Shine = Sprite.Svg("art/parts/shine", 126, 130);

    /// <summary>
    /// Holds the glare at part 0, where PoseGlare hides it, so a gleam that is broken off does not
    /// stay on the picture.
    /// </summary>
    static readonly Clip<DailyChallengePicture> Still = new("Still", 0) { Tracks = [new((picture, part) => picture.PoseGlare(part, 0), Curve.Constant(0))] };

    /// <summary>A gleam runs over the picture that is being filled.</summary>
    static readonly Clip<DailyChallengePicture> Shining = new("Shining", 5, loops: true)
    {
        IsCalm = true,
        Tracks = [new((picture, part) => picture.PoseGlare(part, 0.35f), Curve.Linear(0, 4, 5))],
    };

    /// <summary>Its corners let go, and light runs over it. Then it sticks to its page for good, with a postmark.</summary>
    static readonly Clip<DailyChallengePicture> Completing = new("Completing", CompletionSeconds)
    {
        Tracks =
        [
            new((picture, part) => picture.PoseGlare(part, 1), Curve.Linear(0, CompletionSeconds / GlareSeconds, CompletionSeconds)),
            new((picture, scale) => picture.dressing.CornersScale = scale, new Curve(new(0, 1), new(0.15f, 0), new(GlareSeconds, 0), new(PostmarkAt, 1.3f), new(PostmarkAt + PostmarkSeconds, 1))),
            new((picture, time) => picture.PosePostmark((time - PostmarkAt) / PostmarkSeconds), Curve.Linear(0, CompletionSeconds, CompletionSeconds)),
        ],
        Calls = [new(0, picture => picture.SetInactive()), new(GlareSeconds, picture => picture.SetActive()), new(PostmarkAt + PostmarkSeconds, picture => picture.Celebrate())],
    };

    /// <summary>
    /// The names "Shinning" and "ScrapbookCompleted" have to be spelled as in SetShining and
    /// ModelUpdated. Completion has a layer of its own, so it can start whether or not the picture
    /// is gleaming, and it returns to Empty by itself.
    /// </summary>
    static readonly StateGraph<DailyChallengePicture> Graph = new()
    {
        States = [new("Empty") { Clip = Still }, new("Shining") { Clip = Shining }],
        Transitions =
        [
            new("Shining") { From = "Empty", If = animator => animator.Bool("Shinning") },
            new("Empty") { From = "Shining", If = animator => !animator.Bool("Shinning") },
        ],
        Layer1 = new()
        {
            States = [new("Empty"), new("Completing") { Clip = Completing, Next = "Empty" }],
            Transitions = [new("Completing") { From = "Empty", On = "ScrapbookCompleted" }],
        },
    };

    public static readonly Template<DailyChallengePicture> Template = new(picture =>
    {
        picture.shine = new("Shine") { Box = { Size = new(720, PhotoSize.Y * 1.05f) }, Components = [new Image { Sprite = Shine, Fit = ImageFit.Stretch }] };
        picture.layoutObject = new("Photo") { Box = { Size = PhotoSize }, Components = [new Image()] };
        picture.postmark = new("Postmark")
        {
            Box = { Anchors = Anchors.MiddleAt(0.82f, 0.08f), Size = Art.Fit(Art.Postmark, 150) },
            Components = [picture.postmarkEdge],
            Children = [new("Ink") { Box = { Anchors = Anchors.Fill, Position = new(-2, 3) }, Components = [picture.postmarkInk] }],
        };
        // Made here, before the tree that takes in its object. It gets the size with the white
        // edge, while the reward effect gets that of the photo alone.
        picture.dressing = new(PhotoSize + EdgeSize * 2);
        picture.rewardEffect = new(PhotoSize);
        picture.pictureTransform = new("Picture")
        {
            Box = { Size = PhotoSize + EdgeSize * 2 },
            Children =
            [
                new("Print") { Box = { Anchors = Anchors.Fill, Size = new(80) }, Components = [new Image { Sprite = Print }] },
                picture.layoutObject,
                new("Glare") { Box = { Size = PhotoSize }, Components = [new Mask()], Children = [picture.shine] },
                picture.dressing.Object,
                picture.postmark,
                picture.rewardEffect.Object,
            ],
        };
        return new("Picture Cell")
        {
            Box = { Size = new(PhotoSize.X + EdgeSize.X * 2, CellHeight) },
            Components = [picture, picture.animator = new(Graph), picture.stamped],
            Children = [picture.pictureTransform, new("Scraps") { Box = { Size = default, Position = new(300, -300) }, Components = [picture.scraps] }],
        };
    });

    /// <summary>
    /// Filled once, row by row from the top left, in the order of Model.Segments, so that one index
    /// serves both.
    /// </summary>
    readonly List<DailyChallengeSegment> segments = [];
    readonly Image postmarkInk = new() { Sprite = Art.Postmark };

    /// <summary>Light, so that the ink can be seen on a dark picture.</summary>
    readonly Image postmarkEdge = new() { Sprite = Art.Postmark };
    readonly Particles scraps = new() { Settings = MapEffects.Scraps };
    readonly SoundEffectPlayer stamped = GameMixer.Player("stamp");
    [Service] readonly Container container = null!;
    SceneObject pictureTransform = null!, layoutObject = null!, shine = null!, postmark = null!;
    PictureDressing dressing = null!;
    DailyChallengeRewardEffect rewardEffect = null!;
    Animator animator = null!;

    public IReadOnlyList<DailyChallengeSegment> Segments => segments;

    /// <summary>Holds the prizes of the picture.</summary>
    public SceneObject BackpackReward => rewardEffect.Backpack;

    /// <summary>Of the cell in its list.</summary>
    public float Height => Object.Box.Rect.Height;

    public void SetPictureActive(bool isActive, bool animate)
    {
        // A scaling that is still running would go on writing over the new one, and also over a
        // scale set directly.
        Tween.KillAll(pictureTransform);
        var scale = isActive ? 1 : PictureInactiveScale;
        if (animate) pictureTransform.ScaleTo(scale, FocusSeconds).Ease(isActive ? Ease.OutBounce : Ease.OutCirc);
        else pictureTransform.Scale = new(scale);
    }

    /// <summary>The picture that is being filled gleams now and then.</summary>
    public void SetShining(bool isShining) => animator.Set("Shinning", isShining);

    public Task WaitForGlareEnd() => animator.WaitForState(Empty, layerIndex: 1);

    public void SetBackpackVisible(bool isVisible) => rewardEffect.SetBackpackVisibility(isVisible);

    public void ReturnBackpack() => SetBackpackVisible(true);

    public Task TriggerBackpackCounterHop() => rewardEffect.TriggerBackpackCounterHop();

    public Task TriggerBackpackCompletedAnimation() => rewardEffect.TriggerBackpackCompleted();

    /// <summary>A prize flies from the piece into the backpack. In a picture without an order there is none to fly from.</summary>
    public Task TriggerSegmentRewardEffect(int segmentIndex)
    {
        // A picture of eight pieces, for example, has no segments here, so the task is complete at
        // once and callers need no check of their own.
        if (segments.Count <= segmentIndex) return Task.CompletedTask;
        // The path has to be set before the effect is triggered, since each piece lies elsewhere.
        rewardEffect.SetPathToSegment(segments[segmentIndex].Object);
        return rewardEffect.TriggerEffect();
    }

    protected override void ModelUpdated()
    {
        // A second pass would add the pieces again. Their number is fixed by the first model, so
        // later models need at least as many segments for the loop below.
        if (InitialModelUpdate)
        {
            dressing.Dress(Index);
            CreatePictureSegments(Model.Segments.Length);
        }

        // Comes after the pieces are made, because they are what receives the sprite.
        SetSprite(Model.Sprite);
        // A completed picture shows all of its pieces as clear, whatever their own states say.
        for (var i = 0; i < segments.Count; i++) segments[i].SetState(Model.IsCompleted ? DailyChallengeSegmentState.Clear : Model.Segments[i].State);
        // A picture completed earlier has its postmark at once. One that is about to glare starts
        // without it, and the Completing clip stamps it.
        PosePostmark(Model is { IsCompleted: true, ShouldGlare: false } ? 1 : 0);
        if (Model.ShouldGlare)
        {
            animator.Trigger("ScrapbookCompleted");

            // Now, so that whoever waits for the end of the glare does not find the animator at rest.
            animator.Advance(0);
        }

        SetBackpackVisible(Model is { IsCompleted: false, HasRewards: true });
        rewardEffect.ShowCounter(Model.ShouldShowCounter);
        rewardEffect.SetNextRewardLabel(Model.CompletedSegments, Model.Segments.Length);
    }

    /// <summary>How many pieces lie in each row, from above. More than seven have no order.</summary>
    static int[] RowsFor(int count) => count switch
    {
        1 => [1],
        2 => [2],
        3 => [2, 1],
        4 => [2, 2],
        5 => [3, 2],
        6 => [3, 2, 1],
        7 => [2, 3, 2],
        _ => [],
    };

    void CreatePictureSegments(int count)
    {
        var rows = RowsFor(count);
        for (var row = 0; row < rows.Length; row++)
        {
            var size = new Vector2(1f / rows[row], 1f / rows.Length);
            for (var i = 0; i < rows[row]; i++)
            {
                // Rows count from the top but y from the bottom. Five pieces lie in rows of 3 and
                // 2: the first row starts at y 0.5 with pieces a third wide, the second at y 0
                // with pieces half as wide as the photo.
                var place = new Rect(i * size.X, 1 - (row + 1) * size.Y, size.X, size.Y);
                segments.Add(container.Instantiate(DailyChallengeSegment.TemplateAt(place, PhotoSize), layoutObject));
            }
        }
    }

    /// <summary>A picture that has not arrived leaves what was there.</summary>
    void SetSprite(Sprite? sprite)
    {
        if (sprite == null) return;
        foreach (var segment in segments) segment.Picture = sprite;
    }

    /// <summary>
    /// The Completing clip calls this at 0.7 seconds, after SetInactive at 0. The shrinking takes
    /// 0.5 seconds, so it is over before the picture bounces back.
    /// </summary>
    void SetActive() => SetPictureActive(true, animate: true);

    void SetInactive() => SetPictureActive(false, animate: true);

    /// <param name="part">Of the way from the left to the right.</param>
    void PoseGlare(float part, float strength)
    {
        // Clips run part far past 1 to get a pause. Shining goes from 0 to 4 in 5 seconds, so the
        // gleam is seen for 1.25 seconds and hidden for 3.75.
        shine.Active = part is > 0 and < 1;
        // Part 0 puts the shine one photo width to the left, 0.5 in the middle and 1 one width to
        // the right.
        shine.Box.Position = new((part * 2 - 1) * PhotoSize.X, 0);
        shine.Get<Image>()!.Color = Color.White.WithAlpha(strength);
    }

    /// <summary>It falls onto the picture.</summary>
    void PosePostmark(float part)
    {
        // The clip passes values below 0 before 0.9 seconds and above 1 after 1.08, so they are
        // clamped to keep the postmark hidden before and at rest after.
        part = Math.Clamp(part, 0, 1);
        // The square makes the fall speed up: the scale is 1.6 at the start, 1.45 halfway and 1 at
        // the end.
        postmark.Scale = new(1.6f - 0.6f * part * part);
        // Full strength of 0.86 is reached after a third of the fall, so the stamp is visible well
        // before it lands.
        var alpha = 0.86f * MathF.Min(1, part * 3);
        (postmarkInk.Color, postmarkEdge.Color) = (PostmarkInk.WithAlpha(alpha), Color.White.WithAlpha(alpha));
    }

    void Celebrate()
    {
        // Called at 1.08 seconds, the moment the postmark reaches its final size, so sound and
        // scraps go with the impact.
        stamped.Play();
        scraps.Play();
    }
}
