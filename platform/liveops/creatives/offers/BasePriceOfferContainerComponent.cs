using Engine;

namespace Halvark.LiveOpsClient;

public abstract class BasePriceOfferContainerComponent : BaseOfferContainerComponent
{
    /// <summary>As the store writes it, or with the code of the currency when the label's font lacks its sign.</summary>
    protected void PopulatePrice(string? storeProductId, ILiveOpsProcessDelegate liveOpsProcessDelegate)
    {
        Show();
        var price = liveOpsProcessDelegate.GetStoreProductMetadata(storeProductId ?? "");
        var missing = Label.Missing(price.LocalizedPriceString);
        Label.Text = missing == "" ? price.LocalizedPriceString : $"{price.IsoCurrencyCode} {price.LocalizedPrice}";
        if (missing != "") Log.Info($"Missing characters {string.Join(",", missing.EnumerateRunes())} in string {Label.Text}");
    }
}
