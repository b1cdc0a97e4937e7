/*
 * Shows beside a play button's label whether an advert is ready, loading or out of reach. Two
 * inputs meet in ShowAdvert: the segment's state, stored by UpdateWithSegmentState, and the
 * advert's state, from the provider's event. Either change redraws the whole view from both. A
 * click is reported to analytics with the same two values.
 */
using System.Numerics;
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Marks the button into the next daily challenge while an advert has to be watched for it.</summary>
public sealed class DcPlayButtonView : Component
{
    readonly UIState<DcPlayButtonState> rewardedState;
    readonly SceneObject label;
    [Service] readonly IRewardedVideoStateProvider rewardedVideoStateProvider = null!;
    DailyChallengeSegmentState segmentState;

    /// <param name="button">With a label, beside which the sign stands.</param>
    public DcPlayButtonView(SceneObject button)
    {
        // The button must hold a label, or First throws. The signs go into the label's parent, so
        // they stand beside it and do not move with it.
        label = button.Below<Label>().First().Object;
        var (ready, loading, offline) = (Sign(Art.Film), Sign(Art.Clock), Sign(Art.NoNetwork));
        rewardedState = new()
        {
            [DcPlayButtonState.RewardedReady] = new(ready),
            [DcPlayButtonState.NonRewarded] = new(),
            [DcPlayButtonState.RewardedLoading] = new(loading),
            [DcPlayButtonState.RewardedNoInternet] = new(offline),
        };
        button.Add(this);
        button.Get<HalvarkButton>()!.Clicked += OnDcPlayButtonClicked;

        SceneObject Sign(Sprite sprite)
        {
            var sign = Pieces.Picture(sprite, 96).At(Anchors.Left, 44, 4);
            label.Parent!.Add(sign);
            return sign;
        }
    }

    public void UpdateWithSegmentState(DailyChallengeSegmentState state)
    {
        // Stored before the redraw, which reads it.
        segmentState = state;
        ShowAdvert(rewardedVideoStateProvider.State);
    }

    protected override void OnStarted()
    {
        ShowAdvert(rewardedVideoStateProvider.State);
        rewardedVideoStateProvider.StateUpdated += ShowAdvert;
    }

    protected override void OnDestroyed() => rewardedVideoStateProvider.StateUpdated -= ShowAdvert;

    void OnDcPlayButtonClicked() => DailyChallengeButtonsAnalytics.SendPlayButtonWasClickedAnalyticEvent(segmentState, rewardedVideoStateProvider.State);

    /// <summary>
    /// The advert's state counts only for an Unlockable segment; any other segment gives
    /// NonRewarded without looking at it, and no sign. With a sign the label gets the size (-190,
    /// -30) and moves to (55, 4), half of the 110 taken from its width; without one it is (-80,
    /// -30) at (0, 4).
    /// </summary>
    void ShowAdvert(RewardedVideoState state)
    {
        var shown = segmentState != DailyChallengeSegmentState.Unlockable ? DcPlayButtonState.NonRewarded : state switch
        {
            RewardedVideoState.AdReady => DcPlayButtonState.RewardedReady,
            RewardedVideoState.AdLoading => DcPlayButtonState.RewardedLoading,
            RewardedVideoState.NoAdNoInternet => DcPlayButtonState.RewardedNoInternet,
            _ => throw new ArgumentOutOfRangeException(nameof(state), state, null),
        };
        rewardedState.SetState(shown);

        // A segment waiting for its timer looks off as well, though its shown state is
        // NonRewarded.
        var isOff = segmentState == DailyChallengeSegmentState.LockedWithTimer || shown is DcPlayButtonState.RewardedLoading or DcPlayButtonState.RewardedNoInternet;
        label.Get<Label>()!.Outline = (isOff ? ButtonStyle.Off : ButtonStyle.Green).Outline;

        // The text makes room for the sign.
        var room = shown == DcPlayButtonState.NonRewarded ? 0 : 110;
        (label.Box.Size, label.Box.Position) = (new(-80 - room, -30), new Vector2(room / 2f, 4));
    }
}
