/*
 * Builds the head of the scrapbook screen and gives the screen small setters for its parts. The
 * constructor wires the two arrows to the callbacks it is given and attaches this component to the
 * new tree. The head decides nothing about which scrapbook is shown; the caller passes on the
 * page, the arrows' states, the caption and the time. Only the progress has a memory here, so that
 * a later value can move on from the one before.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>The head of a scrapbook: its name, how much of it is won, how long it stays, and the ways to the others.</summary>
public sealed class DcScreenTop : Component
{
    public const float Height = 290;

    readonly LocalisedLabel captionLoc = new();
    readonly LocalisedLabel percentageParams = new() { Term = "daily_challenge/progress" };
    readonly Label scrapbookTimerText = Texts.Heading(38);
    readonly DailyChallengeBreadcrumbList breadcrumbs = new();
    readonly ProgressBarAnimator progress = ProgressBarAnimator.Create(300, 52);
    readonly UIState<DcHeaderStates> headerState;
    readonly ScrapbookHeaderArrow leftArrow, rightArrow;

    /// <summary>0 to 1; null before it is known.</summary>
    float? partWon;

    public DcScreenTop(Action showPrevious, Action showNext)
    {
        (leftArrow, rightArrow) = (new("Previous", Back, showPrevious), new("Next", Next, showNext));
        var percentage = Texts.Value(34);
        percentage.Outline = new(Inks.Ink);
        progress.Object.Add(new SceneObject("Value") { Box = { Anchors = Anchors.Fill }, Components = [percentage, percentageParams] });
        // Hidden until ShowProgress gets a first value, so that no empty bar stands there before
        // the progress is known.
        progress.Object.Active = false;
        scrapbookTimerText.Color = Inks.SecondInk;
        scrapbookTimerText.Align = Anchors.Left;
        var timer = new SceneObject("Time Left")
        {
            Box = { Size = new(420, 64) },
            Children =
            [
                Pieces.Picture(Art.Clock, 62).At(Anchors.Left),
                Texts.Place(scrapbookTimerText, null, Anchors.Fill, new(-76, 0), new(38, 0)),
            ],
        };
        // The timer belongs to the current scrapbook's state alone; a past one lists no object and
        // so shows no time.
        headerState = new() { [DcHeaderStates.CurrentScrapbook] = new(timer), [DcHeaderStates.PastScrapbook] = new() };
        _ = new SceneObject("Top")
        {
            Box = { Anchors = Anchors.FillTop, Size = new(0, Height) },
            Components = [this],
            Children =
            [
                new("Edge") { Box = { Anchors = Anchors.FillBottom, Size = new(0, 4) }, Components = [new Image { Color = Color.Parse("#DCB988") }] },
                new("Ribbon")
                {
                    Box = { Anchors = Anchors.Top, Size = new(700, 142), Position = new(0, -34) },
                    Components = [new Image { Sprite = Art.Ribbon }],
                    Children = [new("Caption") { Box = { Anchors = Anchors.Fill, Size = new(-220, -50), Position = new(0, 13) }, Components = [Texts.Title(60), captionLoc] }],
                },
                leftArrow.Object.At(Anchors.TopLeft, 34, -50),
                rightArrow.Object.At(Anchors.TopRight, -34, -50),
                DailyChallengeBreadcrumbList.Create(breadcrumbs).At(Anchors.Top, 0, -180),
                new("Figures")
                {
                    Box = { Anchors = Anchors.Bottom, Size = new(860, 64), Position = new(0, 12) },
                    Components = [new Row { Gap = new(40, 0) }],
                    Children = [timer, progress.Object],
                },
            ],
        };
    }

    static Sprite Back { get; } = Sprite.Svg("art/glyphs/back", 96, 96);

    static Sprite Next { get; } = Sprite.Svg("art/glyphs/next", 96, 96);

    public void UpdateBreadcrumbs(int count, int selectedIndex) => breadcrumbs.Init(count, selectedIndex);

    /// <summary>
    /// Changes whether the arrow can be pressed; it does not remove it from the head.
    /// </summary>
    public void SetLeftArrowActive(bool isActive) => leftArrow.SetActive(isActive);

    public void SetRightArrowActive(bool isActive) => rightArrow.SetActive(isActive);

    public void SetRightArrowAttractUser(bool isOn) => rightArrow.SetAttractMode(isOn);

    public void SetCaptionLocalizeKey(string? key) => captionLoc.Term = TileGameLocalization.GetRelevantKey(key, "daily_challenge/scrapbook_default_title");

    public void SetTimerText(string text) => scrapbookTimerText.Text = text;

    /// <summary>What was seen before stands there at once; what is new comes as its piece turns.</summary>
    /// <param name="part">0 to 1.</param>
    public void SetScrapbookProgress(float part)
    {
        // The same value again starts no tween, so callers may report the progress as often as
        // they like.
        if (part == partWon) return;
        // The first value has nothing to move from and is shown at once. If 0.25 is followed by
        // 0.5, the bar waits for TurnsAt and then runs from 0.25 to 0.5 in the time a piece takes
        // to turn.
        if (partWon is not { } before) ShowProgress(part);
        else Tween.To(this, () => before, ShowProgress, part, SegmentLook.TurnSeconds).Delay(SegmentLook.TurnsAt).Ease(Ease.OutCubic);
        // Stored at once and not at the end of the tween. A repeated call during the delay is thus
        // seen as no change, and the next new value starts from this target.
        partWon = part;
    }

    public void SetState(DcHeaderStates state) => headerState.SetState(state);

    void ShowProgress(float part)
    {
        // Runs at each step of the tween as well as for the first value, so bar and figure move
        // together.
        progress.Object.Active = true;
        progress.SetTo(part);
        // Cut off, not rounded, and written with at least two digits: 0.075 gives 07, 0.456 gives
        // 45, and 0.999 still gives 99, so that 100 stands only for a full scrapbook.
        percentageParams.Set("Param0", $"{(int)(part * 100):00}");
    }
}
