using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Offers to break the piggy bank. The parts below it show what that brings and costs.</summary>
public sealed class PiggyOfferContainerComponent() : BaseLiveOpsPopupElementComponent(ElementType.PiggyOfferContainer)
{
    Func<Task<bool>>? buy;

    public void OnBuyOfferUI() => Buy().Forget();

    private protected override void PopulateInternal(ElementLayout layout, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        var offer = layout.Read<ShopItem>();
        buy = () => liveOpsProcessDelegate.MakePurchase(offer);
        foreach (var part in Object.Below<BasePiggyOfferContainerComponent>(inactive: true)) part.Populate(offer, liveOpsProcessDelegate);
    }

    async Task Buy()
    {
        if (buy != null && await buy()) Interact();
    }
}
