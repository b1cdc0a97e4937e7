/*
 * Records the time and price of the last purchase attempt and the sum of the successful ones in
 * preferences. The constructor subscribes to both outcomes in TileInApps, and the product comes
 * from the shop.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Remembers what the player has spent, for those who answer them.</summary>
public sealed class LocalIAPTransactionHistory
{
    readonly TileShop shop;

    public LocalIAPTransactionHistory(TileInApps inApps, TileShop shop)
    {
        this.shop = shop;
        inApps.SuccessfulPurchase += _ => SaveLastTransactionDateAndPrice(purchaseSuccessful: true);
        inApps.FailedPurchase += (_, reason) =>
        {
            // A cancelled purchase leaves the record untouched.
            if (reason != PurchaseFailureReason.UserCancelled) SaveLastTransactionDateAndPrice(purchaseSuccessful: false);
        };
    }

    public PreferenceValueDateTime LastTransactionDate { get; } = new("last_transaction_date", default, forceSave: true);

    public PreferenceValueFloat LastTransactionPrice { get; } = new("last_transaction_price", 0, forceSave: true);

    public PreferenceValueFloat TotalTransactionValue { get; } = new("total_transaction_value", 0, forceSave: true);

    void SaveLastTransactionDateAndPrice(bool purchaseSuccessful)
    {
        // The event does not supply the price, so the shop must still hold the product when it
        // arrives; otherwise nothing is recorded.
        if (shop.CurrentPurchaseProduct is not { } product) return;
        var price = product.LiveOpsProduct.CurrentPrice?.Currency ?? 0;
        LastTransactionDate.Value = App.Current.Clock.GetUtcNow().UtcDateTime;
        LastTransactionPrice.Value = price;
        // After a success at 5 and a failure at 10, the last price is 10 but the total has grown
        // by 5.
        if (purchaseSuccessful) TotalTransactionValue.Value += price;
    }
}
