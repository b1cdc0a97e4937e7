namespace Halvark;

/// <summary>What can be done with a store that is ready.</summary>
public interface IStoreController
{
    /// <summary>Null for a product that the store does not know.</summary>
    StoreProduct? Find(string storeProductId);

    /// <summary>Lets the player pay. The listener hears how that ended.</summary>
    void InitiatePurchase(string storeProductId);

    void ConfirmPendingPurchase(StoreProduct product);
}
