/*
 * Builds an advert button whose look and usability follow the state of the rewarded video. Create
 * makes the button, its three signs and the view that switches between them, and fills the fields
 * that UpdateState needs, so a view has to be made through it. From OnStarted until OnDestroyed
 * the provider's event drives UpdateState.
 */
using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Can be pressed only while there is an advert to watch, and tells when there is none.</summary>
public sealed class WatchAdButtonView : Component
{
    UIState<WatchAdButtonState> uiState = null!;
    HalvarkButton button = null!;
    [Service] readonly IRewardedVideoStateProvider rewardedVideoStateProvider = null!;

    public static SceneObject Create(System.Numerics.Vector2 size, Action clicked)
    {
        // Each sign is used twice: as a child of the button and as what one state shows.
        var (ready, loading, offline) = (Sign(Art.Film), Sign(Art.Clock), Sign(Art.NoNetwork));
        var view = new WatchAdButtonView
        {
            uiState = new()
            {
                [WatchAdButtonState.NoIcons] = new(),
                [WatchAdButtonState.AdLoading] = new(loading),
                [WatchAdButtonState.NoAdNoInternet] = new(offline),
                [WatchAdButtonState.AdReady] = new(ready),
            },
        };
        var watch = Pieces.Button("Watch", ButtonStyle.Sea, size, clicked,
            Pieces.Line(10, ready, loading, offline, Texts.Fill(Texts.On(ButtonStyle.Sea, 46), "offer/free")));
        view.button = watch.Get<HalvarkButton>()!;
        watch.Add(view);
        return watch;

        SceneObject Sign(Sprite sprite) => Pieces.Sign(sprite, 56);
    }

    protected override void OnStarted()
    {
        rewardedVideoStateProvider.StateUpdated += UpdateState;
        // The event reports later changes only, so the present state is applied by hand.
        UpdateState(rewardedVideoStateProvider.State);
    }

    /// <summary>
    /// Otherwise the provider would keep the destroyed view alive and go on calling it.
    /// </summary>
    protected override void OnDestroyed() => rewardedVideoStateProvider.StateUpdated -= UpdateState;

    void UpdateState(RewardedVideoState state)
    {
        button.Interactable = state == RewardedVideoState.AdReady;
        uiState.SetState(state.GetWatchAdButtonState());
    }
}
