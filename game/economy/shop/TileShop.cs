using Engine;
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>Sells what the server has to offer, for money or for an advert, in the shop and in the server's popups.</summary>
public sealed class TileShop : IInitializable
{
    const string CurrentPurchaseProductKey = "TileShop.CurrentPurchaseProduct";
    const string PaymentSuccessTriggerKey = "paymentSuccessTriggerKey";
    const string PaymentSection = "general";

    readonly TileShopCatalog tileShopCatalog;
    readonly LiveOps liveOps;
    readonly ShopRewards shopRewards;
    readonly INetworkStateProvider networkStateProvider;
    readonly ITileGameAdManager adManager;
    readonly IGameServer gameServer;
    readonly EconomyConfig economyConfig;
    readonly TileInApps inApps;
    readonly List<PurchaseInfo> sessionPurchaseData = [];
    Task<bool>? fetchCatalogTask;

    public TileShop(
        TileShopCatalog tileShopCatalog,
        LiveOps liveOps,
        ShopRewards shopRewards,
        INetworkStateProvider networkStateProvider,
        ITileGameAdManager adManager,
        IGameServer gameServer,
        EconomyConfig economyConfig,
        TileInApps inApps)
    {
        (this.tileShopCatalog, this.liveOps, this.shopRewards) = (tileShopCatalog, liveOps, shopRewards);
        (this.networkStateProvider, this.adManager, this.gameServer) = (networkStateProvider, adManager, gameServer);
        (this.economyConfig, this.inApps) = (economyConfig, inApps);
        if (PreferencesEx.GetObject<TileShopProduct>(CurrentPurchaseProductKey) is { IAPProduct: not null, LiveOpsProduct: not null } stored) CurrentPurchaseProduct = stored;
        inApps.SuccessfulPurchase += OnSuccessfulPurchase;
        inApps.FailedPurchase += OnFailedPurchase;
        liveOps.CreativeReceived += creative => CheckOffer(creative).Forget();
    }

    /// <summary>The player is about to be asked to pay.</summary>
    public event Action? PurchaseStarted;

    public event Action? PurchaseStartFailed;

    public event Action? WatchAdStarted;

    /// <summary>An advert was watched, and its rewards wait to be given.</summary>
    public event Action? ProductClaimed;

    public event Action? PurchaseSucceeded;

    public event Action<PurchaseFailureReason>? PurchaseFailed;

    /// <summary>With all rewards that wait, before the player gets them.</summary>
    public event Action<List<UserReward>>? SendRewardsBeforeConsuming;

    /// <summary>The same after an advert.</summary>
    public event Action<List<UserReward>>? SendAdRewardsBeforeConsuming;

    public IReadOnlyList<TileShopProduct> Products => tileShopCatalog.Products;

    /// <summary>All that have ended since the start of the program, oldest first.</summary>
    public IReadOnlyList<PurchaseInfo> SessionPurchasesData => sessionPurchaseData;

    /// <summary>What was tried last. It is kept, since a payment can come back after a restart.</summary>
    public TileShopProduct? CurrentPurchaseProduct { get; private set; }

    public PurchaseScreenType CurrentPurchaseScreen { get; private set; }

    public void Initialize() => gameServer.RegisterInitCallHandler(_ => RefreshCurrentCatalog().Forget());

    /// <summary>Asks the server for its catalogue, and the store for the prices. False when there is nothing to sell.</summary>
    public async Task<bool> RefreshCurrentCatalog()
    {
        if (fetchCatalogTask is not { IsCompleted: false }) fetchCatalogTask = tileShopCatalog.RefreshCatalog();
        if (!await fetchCatalogTask.OrGoOn()) return false;
        await inApps.InitializeStorePurchasing(tileShopCatalog.BuildCatalogProductIds());
        return true;
    }

    /// <summary>From the shop.</summary>
    public void StartPurchase(string productId)
    {
        if (FindInCatalogue(productId) is { IAPProduct.IsPurchase: true } product) StartPurchase(product, PurchaseScreenType.Shop);
        else PurchaseStartFailed?.Invoke();
    }

    /// <summary>From an offer.</summary>
    public void StartPurchase(ShopItem item, PurchaseScreenType screen) =>
        StartPurchase(LiveOpsToTileShopProductConverter.ToShopProduct(item), screen);

    public void StartWatchAd(string productId)
    {
        if (FindInCatalogue(productId) is { LiveOpsProduct.PriceType: PriceType.Ads } product) WatchAd(product, PurchaseScreenType.Shop, "shop_rewarded_ad").Forget();
    }

    public void StartWatchAd(ShopItem item, PurchaseScreenType screen) =>
        WatchAd(LiveOpsToTileShopProductConverter.ToShopProduct(item), screen, "sale_popup_rewarded_ad").Forget();

    public TileShopProduct? GetProductById(string productId) =>
        CurrentPurchaseProduct?.LiveOpsProduct.ProductId == productId ? CurrentPurchaseProduct : FindInCatalogue(productId);

    /// <summary>It holds more than one kind of item.</summary>
    public static bool IsCombinedProduct(TileShopProduct product) =>
        product.LiveOpsProduct.ItemProduct?.ItemContent.DistinctBy(content => content.ItemType).Count() > 1;

    TileShopProduct? FindInCatalogue(string productId) => Products.FirstOrDefault(product => product.LiveOpsProduct.ProductId == productId);

    void SetCurrentPurchase(TileShopProduct product, PurchaseScreenType screen)
    {
        (CurrentPurchaseProduct, CurrentPurchaseScreen) = (product, screen);
        PreferencesEx.SetObject(CurrentPurchaseProductKey, product);
    }

    void StartPurchase(TileShopProduct product, PurchaseScreenType screen)
    {
        if (!networkStateProvider.IsConnected || !inApps.IsAvailable || !inApps.IsTheProductAvailableForPurchase(product.IAPProduct))
        {
            PurchaseStartFailed?.Invoke();
            return;
        }

        SetCurrentPurchase(product, screen);
        PurchaseStarted?.Invoke();
        var item = product.LiveOpsProduct;
        PreferencesEx.SetObject(PaymentSuccessTriggerKey, new PaymentSuccessTrigger(item.CurrentPrice!.Currency, PaymentSection));
        inApps.MakePurchase(product.IAPProduct, item.CurrentPrice.StoreProductId, item.IntentJWT, tileShopCatalog.ConfigRef);
    }

    async Task WatchAd(TileShopProduct product, PurchaseScreenType screen, string placement)
    {
        SetCurrentPurchase(product, screen);
        WatchAdStarted?.Invoke();
        if (!await adManager.ShowRewardedVideoAsync(placement)) return;
        foreach (var reward in product.IAPProduct.Rewards ?? [])
            shopRewards.AddLocalReward(new() { Source = ShopRewards.WatchAdSource, Reward = reward, Metadata = SaleRewardsConverter.Describe(product.LiveOpsProduct) });
        SendAdRewardsBeforeConsuming?.SafeInvoke(shopRewards.RewardsToReceive);
        ProductClaimed?.Invoke();
    }

    void OnSuccessfulPurchase(StoreProduct product)
    {
        AddPurchaseInfo(product, null);
        SendRewardsBeforeConsuming?.SafeInvoke(shopRewards.RewardsToReceive);
        PurchaseSucceeded?.SafeInvoke();
        SendPaymentTrigger(isSuccess: true);
    }

    void OnFailedPurchase(StoreProduct? product, PurchaseFailureReason reason)
    {
        AddPurchaseInfo(product, reason);
        PurchaseFailed?.SafeInvoke(reason);
        SendPaymentTrigger(isSuccess: false);
    }

    void AddPurchaseInfo(StoreProduct? product, PurchaseFailureReason? reason) =>
        sessionPurchaseData.Add(new(product?.Id, reason, product?.Receipt, App.Current.Clock.GetLocalNow().DateTime, product?.TransactionId));

    void SendPaymentTrigger(bool isSuccess)
    {
        if (isSuccess && PreferencesEx.GetObject<StoredTrigger>(PaymentSuccessTriggerKey) is { Name: { } name } trigger) liveOps.Trigger(name, trigger.Arguments);
        App.Current.Preferences.Delete(PaymentSuccessTriggerKey);
    }

    /// <summary>An offer that the player could not take is dropped before it is shown.</summary>
    async Task CheckOffer(Creative creative)
    {
        if (creative.CreativeType != ManifestCreativeType.Offer) return;
        if (!economyConfig.ShopConfig.Enabled || !economyConfig.CoinsConfig.Enable)
        {
            creative.Close();
            return;
        }

        if (creative.StoreProductIds.Length == 0) return;
        await inApps.InitializeStorePurchasing(tileShopCatalog.StoreProductIds.Concat(creative.StoreProductIds).Distinct());
        if (Array.Find(creative.StoreProductIds, id => !inApps.IsTheProductAvailableForPurchase(Product.InStore(id))) is not { } missing) return;
        Log.Warning($"Offer creative received for product {missing}, product not available");
        creative.Close();
    }

    sealed record StoredTrigger
    {
        public string? Name { get; init; }

        public Dictionary<string, object?>? Arguments { get; init; }
    }
}
