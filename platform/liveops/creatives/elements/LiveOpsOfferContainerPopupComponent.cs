using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Offers a product. The parts below it show what it is and what it costs.</summary>
public sealed class LiveOpsOfferContainerPopupComponent() : BaseLiveOpsPopupElementComponent(ElementType.OfferContainer)
{
    Func<Task<bool>>? buy;

    public void OnBuyOfferUI() => Buy().Forget();

    private protected override void PopulateInternal(ElementLayout layout, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        var offer = layout.Read<ShopItem>();
        buy = () => liveOpsProcessDelegate.MakePurchase(offer);
        foreach (var part in Object.Below<BaseOfferContainerComponent>(inactive: true)) part.Populate(offer, liveOpsProcessDelegate);
    }

    async Task Buy()
    {
        if (buy != null && await buy()) Interact();
    }
}
