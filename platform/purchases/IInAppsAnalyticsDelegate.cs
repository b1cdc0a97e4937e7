/*
 * Hears of a purchase's start, then of its end, for which InApps3 rebuilds the product with only
 * Id, StoreId and Type.
 */
namespace Halvark;

/// <summary>Tells the analytics of purchases.</summary>
public interface IInAppsAnalyticsDelegate
{
    void PurchaseStarted(Product product);

    void PurchaseSuccess(Product product, string? transactionId);

    void PurchaseFailure(Product product, PurchaseFailureReason reason);
}
