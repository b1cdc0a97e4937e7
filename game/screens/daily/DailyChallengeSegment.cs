/*
 * Keeps one piece's state and passes it on to its look, button, animator and listeners. TemplateAt
 * has to build the piece before SetState is called, as it creates the look. SetState is the way in
 * for changes: it starts or stops the countdown to midnight and listens for advert news while the
 * piece is Unlockable. Clicks and the end of the countdown go out as events; the owner answers
 * them by setting a new state.
 */
using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>A piece of a scrapbook's picture: one level of the daily challenge.</summary>
public sealed class DailyChallengeSegment : Component
{
    static readonly int Completed = NameHash.Of("Completed");
    static readonly int Clear = NameHash.Of("Clear");

    readonly HalvarkButton button = new();
    readonly Animator animator = new(SegmentLook.Graph);
    [Service] readonly IRewardedVideoStateProvider rewardedVideoStateProvider = null!;
    [Service] readonly ITileGameAdManager adManager = null!;
    [Service] readonly IDateTimeProvider dateTimeProvider = null!;
    SegmentLook look = null!;
    Routine? countdown;

    /// <summary>The next day has begun.</summary>
    public event Action? TimeToUnlockReached;

    public event Action<DailyChallengeSegment>? Clicked;

    /// <summary>With the text of the countdown.</summary>
    public event Action<string>? TimerUpdated;

    /// <summary>
    /// Also raised with an unchanged state when the advert's state changes, so listeners should not
    /// take it for a move to another state.
    /// </summary>
    public event Action<DailyChallengeSegment, DailyChallengeSegmentState>? StateChanged;

    public DailyChallengeSegmentState State { get; private set; }

    public Sprite? Picture { set => look.Picture = value; }

    /// <param name="place">In the picture, as parts of its size.</param>
    /// <param name="frame">The size of the picture.</param>
    public static Template<DailyChallengeSegment> TemplateAt(Rect place, Vector2 frame) => new(segment =>
    {
        segment.look = new(place, frame);
        segment.button.Clicked = segment.OnPhotoCellButtonClicked;
        return new("Segment")
        {
            Box = { Anchors = new(place.Min, place.Max, new(0.5f)) },
            Components = [segment, segment.look, segment.button, SegmentLook.CreateButtonAnimation(), Pieces.Clicks(), segment.animator],
            Children = segment.look.Parts,
        };
    });

    public void SetState(DailyChallengeSegmentState state)
    {
        // Set before the calls below, because UpdateButton and ShowAdvert read it.
        State = state;
        UpdateButton();
        look.Show(state);
        animator.Set("State", (int)state);

        // Now, or the card of a won piece would flash up.
        animator.Advance(0);
        // Removed first whatever the state, so that setting Unlockable twice leaves one handler
        // and leaving Unlockable leaves none. Removing a handler that is not there does nothing.
        rewardedVideoStateProvider.StateUpdated -= ShowAdvert;
        // A countdown that is already running is kept, so a repeated LockedWithTimer does not
        // start a second loop.
        if (state != DailyChallengeSegmentState.LockedWithTimer) countdown?.Stop();
        else if (countdown is not { IsRunning: true }) StartCountdown();
        if (state == DailyChallengeSegmentState.Unlockable)
        {
            rewardedVideoStateProvider.StateUpdated += ShowAdvert;
            // The event tells of later changes, so the present state is shown by hand. This call
            // raises StateChanged too, which is why the method returns before the one at its end.
            ShowAdvert(rewardedVideoStateProvider.State);
            return;
        }

        look.AdIcon = AdIconState.OldIcons;
        StateChanged?.Invoke(this, state);
    }

    /// <summary>The won piece has turned.</summary>
    public Task WaitForCompletedAnimatorState() => animator.WaitForState(Completed);

    /// <summary>It has grown together with its neighbours.</summary>
    public Task WaitForClearAnimatorState() => animator.WaitForState(Clear);

    /// <summary>A countdown does not run on while something covers the screen.</summary>
    protected override void OnEnabled()
    {
        if (State == DailyChallengeSegmentState.LockedWithTimer) StartCountdown();
    }

    protected override void OnDestroyed() => rewardedVideoStateProvider.StateUpdated -= ShowAdvert;

    void OnPhotoCellButtonClicked()
    {
        // Sent before Clicked, whose handlers may change the state, so that the event carries the
        // state the player tapped.
        DailyChallengeButtonsAnalytics.SendSegmentWasClickedAnalyticEvent(State, rewardedVideoStateProvider.State);
        Clicked?.Invoke(this);
    }

    void ShowAdvert(RewardedVideoState state)
    {
        look.Hint.Term = state.GetDcSegmentLocTerm();
        look.AdIcon = state.GetDcSegmentIconAnimatorState();
        UpdateButton();
        StateChanged?.Invoke(this, State);
    }

    /// <summary>
    /// An Unlockable piece can be tapped only while a rewarded video is cached. That is asked at
    /// the moment of the call, so ShowAdvert calls this again at each change of the advert's state.
    /// </summary>
    void UpdateButton() => button.Interactable = State == DailyChallengeSegmentState.Playable
        || (State == DailyChallengeSegmentState.Unlockable && adManager.HasCachedRewardedVideo);

    void StartCountdown() => countdown = Run(async stop =>
    {
        while (!stop.IsCancellationRequested)
        {
            // Midnight is fixed for one countdown and worked out anew for the next. Started at
            // 23:59:58, it shows about two seconds, one, then none, and raises the event. If a
            // handler then sets another state, the routine is stopped and the outer loop ends;
            // otherwise it counts towards the following midnight.
            for (var midnight = dateTimeProvider.CurrentDateTime.Date.AddDays(1); ShowTimeUntil(midnight);) await Wait.Seconds(1, stop);
            TimeToUnlockReached?.Invoke();
        }
    });

    /// <summary>False once it is reached.</summary>
    bool ShowTimeUntil(DateTime midnight)
    {
        var remaining = midnight - dateTimeProvider.CurrentDateTime;
        // Written before the test, so that the last text, with nothing left, is shown and sent as
        // well.
        var text = TimeFormatHelper.FormatSegmentTime(remaining);
        look.Timer.Set("Param0", text);
        TimerUpdated?.Invoke(text);
        return remaining > TimeSpan.Zero;
    }
}
