namespace Halvark.LiveOpsClient;

/// <summary>What the game lends to the server's popups, so that they can sell.</summary>
public interface ILiveOpsProcessDelegate
{
    bool HasCachedRewardedVideo { get; }

    /// <summary>Ends with true when the purchase was accepted.</summary>
    Task<bool> MakePurchase(ShopItem shopItem);

    LiveOpsStoreProductMetadata GetStoreProductMetadata(string storeProductId);
}
