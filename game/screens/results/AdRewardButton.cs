using Engine;
using Halvark.UI;

namespace Tiles;

/// <summary>Switches the button beside it off while there is no video to watch.</summary>
public sealed class AdRewardButton : Component
{
    [Service] readonly IRewardedVideoStateProvider rewardedVideoStateProvider = null!;

    protected override void OnStarted()
    {
        rewardedVideoStateProvider.StateUpdated += UpdateState;
        UpdateState(rewardedVideoStateProvider.State);
    }

    protected override void OnDestroyed() => rewardedVideoStateProvider.StateUpdated -= UpdateState;

    void UpdateState(RewardedVideoState state) => Object.Get<HalvarkButton>()!.Interactable = state == RewardedVideoState.AdReady;
}
