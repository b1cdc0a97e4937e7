namespace Halvark.LiveOpsClient;

/// <summary>Tells by how many percent an offer holds more than usual.</summary>
public sealed class BadgeOfferContainerComponent : BaseOfferContainerComponent
{
    protected override void PopulateInternal(ShopItem value, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        Object.Active = value.SaleType == SaleType.MoreValue;
        if (Object.Active) Label.Text = $"{value.Sale!.Percents - 100}%";
    }
}
