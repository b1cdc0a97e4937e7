/*
 * Draws the progress of an event's active goal as a filled bar with a count, and the time left.
 * FillForMap or FillForPopup has to come before OnStarted, since both go through Fill, which sets
 * the facade and creates the parts that the rest uses. After that the events of the manager and
 * the unlocker lead to Refresh, which redraws everything from facade.ShownEvent, while the tick of
 * each second renews the time alone. UpdateProgress animates a gain on top of what Refresh last
 * showed.
 */
using System.Globalization;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>How far the player is on the way to the next prize of an event, and how long it still runs.</summary>
public sealed class LiveOpsEventProgressBar : Component, ILiveOpsEventProgressBar
{
    const float CountSeconds = 0.55f;
    const float PrizeSeconds = 0.45f;
    const float GrowSeconds = 0.28f;

    /// <summary>
    /// The prize swells to 1.4 and the glow flares up at the same moment, 0.16 seconds in; both are
    /// back at their resting values when the clip ends.
    /// </summary>
    static readonly Clip<LiveOpsEventProgressBar> Won = new("Won", PrizeSeconds)
    {
        Tracks =
        [
            new((bar, scale) => bar.prize.Object.Scale = new(scale), new Curve(new(0, 1), new(0.16f, 1.4f), new(PrizeSeconds, 1))),
            new((bar, alpha) => bar.glow.Color = Color.White.WithAlpha(alpha), new Curve(new(0, 0), new(0.16f, 1), new(PrizeSeconds, 0))),
        ],
    };

    public static readonly Template<LiveOpsEventProgressBar> Template = new(Build);

    readonly Label timeLeft = Texts.Heading(34);
    readonly Image prize = new();
    readonly Label prizeCount = Texts.Value(34);
    readonly Image glow = new() { Sprite = Art.Glow, Color = Color.White.WithAlpha(0) };
    readonly Image prizeLight = new() { Sprite = Art.Glow, Color = Inks.Sun.WithAlpha(0.8f) };
    readonly SceneObject allClaimed = new("All Claimed")
    {
        Box = { Size = new(96) },
        Components = [new Image { Sprite = ButtonStyle.Green.Round }],
        Children = [Pieces.Picture(Art.Check, 52)],
    };

    readonly ClipPlayer player = new(Won);
    [Service] readonly EverySecondTickable everySecondTickable = null!;
    [Service] readonly IDateTimeProvider dateTimeProvider = null!;
    [Service] readonly Camera camera = null!;
    [Service] readonly RewardProcessor rewardProcessor = null!;
    LiveOpsEventFacade facade = null!;
    ProgressBarAnimator progress = null!;
    Label count = null!;
    SceneObject prizeBadge = null!;
    /// <summary>
    /// The last event seen. It outlives facade.ShownEvent turning null, so that a completed event
    /// can still show its check mark.
    /// </summary>
    LiveOpsEventModel? shownEvent;

    /// <summary>A popup keeps the bar of an event that ends meanwhile, or with the last level.</summary>
    bool hidesWithEvent;

    /// <summary>Out of the bundle of a theme.</summary>
    public LiveOpsEventLook? Theme { get; init; }

    /// <summary>Something else is to be read below it.</summary>
    public bool HidesTime { get; set; }

    /// <summary>Called when another event has come.</summary>
    public Action? EventChanged { get; set; }

    /// <summary>
    /// Without a theme this reads the facade, so it can't be used before Fill has set that.
    /// </summary>
    LiveOpsEventLook Look => Theme ?? facade.Kind.Look;

    /// <summary>
    /// The unlocker's condition counts on the map alone: a popup's bar has hidesWithEvent false and
    /// needs just an active event with a goal.
    /// </summary>
    bool HasEvent => facade.ShownEvent is { IsActive: true, ActiveGoal: not null } && (!hidesWithEvent || facade.Unlocker.HasNewLevelsAhead);

    /// <summary>It is empty until it knows its place.</summary>
    public static SceneObject Build(LiveOpsEventProgressBar bar) => new("Event") { Components = [bar, bar.player] };

    /// <summary>Over the map: small, gone when the event is, and leading to the list of its goals. The levels pass beside it.</summary>
    public void FillForMap(LiveOpsEventFacade facade)
    {
        // Comes first, because the parts below use the progress bar and the Look that it makes
        // ready.
        Fill(facade, 122, 50);
        hidesWithEvent = true;
        timeLeft.Size = 30;
        Object.Box.Size = new(232, 136);
        foreach (var component in (Component[])[new HitArea(), new HalvarkButton { Clicked = OnProgressionArrowClicked }, Pieces.Clicks()]) Object.Add(component);
        foreach (var part in (SceneObject[])
        [
            new("Ground") { Box = { Size = new(176, 74), Position = new(28, 26) }, Components = [new Image { Sprite = Art.CoinBar }] },
            progress.Object.At(Anchors.MiddleAt(0.5f, 0.5f), 42, 26),
            new("Time")
            {
                Box = { Size = new(142, 46), Position = new(42, -36) },
                Components = [new Image { Sprite = Art.CoinBar }],
                Children = [Texts.Place(timeLeft, null, Anchors.Fill, new(-24, -8))],
            },
            Pieces.Picture(Look.Icon, 108, position: new(-62, 18)),
            // The slider in the bar would keep the taps from the button.
            new("Front") { Box = { Anchors = Anchors.Fill }, Components = [new HitArea()] },
        ]) Object.Add(part);
    }

    /// <summary>With the next prize at its end.</summary>
    public void FillForPopup(LiveOpsEventFacade facade, float width)
    {
        // The icon and the prize are centred on the two ends of the bar, so the box is wider by
        // one icon: a width of 600 gives a box of 728 by 168, with the icon at -300 and the prize
        // at 300. The check mark shares the prize's place, and Refresh shows one or the other.
        const float iconSize = 128;
        Fill(facade, width, 62);
        Object.Box.Size = new(width + iconSize, iconSize + 40);
        foreach (var part in (SceneObject[])
        [
            progress.Object,
            Pieces.Picture(Look.Icon, iconSize, position: new(-width / 2, 4)),
            new("Light") { Box = { Size = new(iconSize * 1.7f), Position = new(width / 2, 4) }, Components = [prizeLight] },
            new("Glow") { Box = { Size = new(iconSize * 2), Position = new(width / 2, 4) }, Components = [glow] },
            new("Prize") { Box = { Size = new(iconSize * 0.94f), Position = new(width / 2, 4) }, Components = [prize], Children = [prizeBadge] },
            allClaimed.At(Anchors.Center, width / 2, 4),
            new("Time")
            {
                Box = { Size = new(260, 50), Position = new(0, -62) },
                Components = [new Row { SizesChildren = true, Gap = new(10, 0) }],
                Children = [Pieces.Sign(Art.Clock, 42), Texts.Place(timeLeft, null, Anchors.Fill, default)],
            },
        ]) Object.Add(part);
    }

    public async Task UpdateProgress(int newCollected, bool isGoalCompleted)
    {
        // Nothing is animated without an active goal or while the bar is not shown; the task then
        // ends at once.
        if (facade.ShownEvent?.ActiveGoal is not { } goal || !Object.IsShown) return;
        // The goal's Collected must not include the new ones yet, as they are added here. With 8
        // of 10 collected and 5 new, the count runs from 8 to 10, not 13.
        var (from, to) = (goal.Collected, Math.Min(goal.Collected + newCollected, goal.Target));
        // Counts up beside the bar's own animation, without being awaited. From 8 to 10, half of
        // CountSeconds gives 9.
        Run(async stop =>
        {
            for (var time = 0f; time < CountSeconds; time += App.Current.Clock.Delta)
            {
                ShowCount((int)MathF.Round(from + (to - from) * time / CountSeconds), goal.Target);
                await Wait.NextFrame(stop);
            }

            // The loop stops at the first frame past CountSeconds, so the exact end value is
            // written here.
            ShowCount(to, goal.Target);
        });
        // A completed goal fills the bar to the end whatever the numbers say. The cast keeps 3 of
        // 10 from becoming 0 by integer division.
        await progress.AnimateWithRemapTo(isGoalCompleted ? 1 : to / (float)goal.Target);
        // The bar may have been destroyed during the wait, and then there is nothing left to play
        // the clip on.
        if (!isGoalCompleted || !this.Exists()) return;
        player.Play(Won.Name);
        // Holds the caller until the Won clip has run out.
        await Wait.Seconds(PrizeSeconds);
    }

    public RewardScreenAnimationParams GetRewardScreenAnimationParams() => new()
    {
        ReferenceCamera = camera,
        BackpackStartScreenPosition = camera.ToScreen(prize.Object.WorldPosition),
        IsFromGtBar = true,
    };

    void OnProgressionArrowClicked()
    {
        // Without custom data, or with the popup not enabled in it, a tap does nothing.
        if (facade.LiveOpsEventCustomData is { ProgressionPopupEnabled: true }) facade.ShowProgressionScreen();
    }

    protected override void OnStarted()
    {
        // Each subscription here has its counterpart in OnDestroyed; add or remove them in pairs,
        // or the publishers would go on calling a destroyed bar.
        var manager = facade.EventsManager;
        manager.EventsLoaded += OnEventChanged;
        manager.Collected += Refresh;
        manager.ActiveEventChanged += OnEventChanged;
        manager.GoalFinished += Refresh;
        facade.Unlocker.EventUnlocked += Refresh;
        everySecondTickable.Tick += ShowTimeLeft;
        // Set directly, so that ShowWithEvent finds no change in the refresh below and a bar that
        // starts with an event doesn't grow. For a popup this is the one place that decides
        // whether the bar is seen.
        Object.Active = HasEvent;

        // The event may have come while the bar was not to be seen.
        OnEventChanged();
    }

    protected override void OnDestroyed()
    {
        // Null until the services are injected; a bar destroyed before that has not subscribed.
        if (everySecondTickable == null) return;
        var manager = facade.EventsManager;
        manager.EventsLoaded -= OnEventChanged;
        manager.Collected -= Refresh;
        manager.ActiveEventChanged -= OnEventChanged;
        manager.GoalFinished -= Refresh;
        facade.Unlocker.EventUnlocked -= Refresh;
        everySecondTickable.Tick -= ShowTimeLeft;
    }

    void Fill(LiveOpsEventFacade facade, float width, float height)
    {
        // Set before the rest because Look, read for the bar's fill, may need it.
        this.facade = facade;
        prizeBadge = Pieces.Badge(prizeCount, new(42, -42), 54);
        progress = ProgressBarAnimator.Create(width, height, Look.BarFill);
        count = Texts.Value(height * 0.72f);
        count.Outline = new(Inks.Leather);
        progress.Object.Add(Texts.Place(count, null, Anchors.Fill, default, new(0, 2)));
    }

    void OnEventChanged()
    {
        EventChanged?.Invoke();
        // The callback above may have destroyed the bar.
        if (this.Exists()) Refresh();
    }

    void Refresh()
    {
        // Keeps the former event when there is none now, so that the lines below can still tell
        // that it was completed.
        shownEvent = facade.ShownEvent ?? shownEvent;
        if (hidesWithEvent) ShowWithEvent();
        allClaimed.Active = shownEvent is { State: LiveOpsEventState.Completed };
        prizeLight.Enabled = !allClaimed.Active;
        // The check mark takes the place of the prize, its badge and the time. A later event with
        // a goal brings them back further down.
        if (allClaimed.Active) prize.Enabled = prizeBadge.Active = timeLeft.Object.Parent!.Active = false;
        // Without a goal the count and the bar stay as they were last drawn.
        if (facade.ShownEvent?.ActiveGoal is not { } goal) return;
        ShowCount(goal.Collected, goal.Target);
        // A target of 0 is taken as 1, which avoids dividing by zero.
        progress.SetTo(goal.Collected / (float)Math.Max(1, goal.Target));
        (prize.Sprite, var prizes) = EventPrize.Of(goal, rewardProcessor) ?? default;
        // A goal without a prize gives the default pair, no sprite and 0, which hides both picture
        // and badge. A chest has a sprite but a count of 0, so its picture shows without a badge.
        prize.Enabled = prize.Sprite != null;
        prizeBadge.Active = prizes > 0;
        prizeCount.Text = AnalyticsText.Of(prizes);
        ShowTimeLeft();
    }

    /// <summary>It grows where the bar of the intro lands.</summary>
    void ShowWithEvent()
    {
        // Refresh also runs for each collecting, and without this check the bar would start
        // growing anew every time.
        if (Object.Active == HasEvent) return;
        Object.Active = HasEvent;
        if (!Object.Active) return;
        Object.Scale = new(0.5f);
        Object.ScaleTo(1, GrowSeconds).Ease(Ease.OutBack);
    }

    void ShowCount(int collected, int target) => count.Text = string.Create(CultureInfo.InvariantCulture, $"{collected}/{target}");

    void ShowTimeLeft()
    {
        // Without an event the last time stays as it is.
        if (facade.ShownEvent is not { } shown) return;
        // The parent holds the time's background or clock too, so the whole sign goes, not just
        // the text.
        timeLeft.Object.Parent!.Active = shown.HasEnd && !HidesTime;
        if (!shown.HasEnd) return;
        var left = shown.EndAt - dateTimeProvider.CurrentUtcDateTime;
        // The tick may come after the end but before the event is taken away; an event that ended
        // 5 seconds ago shows zero, not a negative time.
        timeLeft.Text = TimeFormatHelper.FormatLiveOpsEventEndTime(left > TimeSpan.Zero ? left : TimeSpan.Zero);
    }
}
