namespace Halvark.LiveOpsClient;

/// <summary>Stands in until the game lends its shop.</summary>
sealed class NoShop : ILiveOpsProcessDelegate
{
    public bool HasCachedRewardedVideo => false;

    public Task<bool> MakePurchase(ShopItem shopItem) => Task.FromResult(false);

    public LiveOpsStoreProductMetadata GetStoreProductMetadata(string storeProductId) => new("", 0, "");
}
