using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Lets the button beside it be pressed only while there is an advert to pay with. Other offers always can be bought.</summary>
public sealed class ButtonOfferContainerComponent : BaseOfferContainerComponent
{
    Func<bool>? canBuy;

    protected override void PopulateInternal(ShopItem value, ILiveOpsProcessDelegate liveOpsProcessDelegate) =>
        canBuy = value.PriceType == PriceType.Ads ? () => liveOpsProcessDelegate.HasCachedRewardedVideo : null;

    protected override void OnFrame(float delta)
    {
        if (canBuy != null && Object.Get<Button>() is { } button) button.Interactable = canBuy();
    }
}
