using Engine;
using Halvark;
using Halvark.LiveOpsClient;

namespace Tiles;

/// <summary>Sells what the server has to offer, for money or for an advert, in the shop and in the server's popups.</summary>
public sealed class TileShop : IInitializable
{
    const string CurrentPurchaseProductKey = "TileShop.CurrentPurchaseProduct";
    const string PurchasesKey = "TileShop.Purchases";
    const string PaymentSection = "general";

    /// <summary>Stood for a purchase under way when there could be only one.</summary>
    const string PaymentSuccessTriggerKey = "paymentSuccessTriggerKey";

    /// <summary>One that was left while the store asked for money may never end.</summary>
    const int MostPurchases = 20;

    /// <summary>Between two questions for the catalogue.</summary>
    const int LongestPause = 60;

    readonly TileShopCatalog tileShopCatalog;
    readonly LiveOps liveOps;
    readonly LiveOpsCreativesQueue creativesQueue;
    readonly ShopRewards shopRewards;
    readonly INetworkStateProvider networkStateProvider;
    readonly ITileGameAdManager adManager;
    readonly IGameServer gameServer;
    readonly EconomyConfig economyConfig;
    readonly TileInApps inApps;
    readonly List<PurchaseInfo> sessionPurchaseData = [];

    /// <summary>Those that have not ended, oldest first.</summary>
    readonly List<StartedPurchase> purchases;

    Task<bool>? fetchCatalogTask;
    int sessions;

    public TileShop(
        TileShopCatalog tileShopCatalog,
        LiveOps liveOps,
        LiveOpsCreativesQueue creativesQueue,
        ShopRewards shopRewards,
        INetworkStateProvider networkStateProvider,
        ITileGameAdManager adManager,
        IGameServer gameServer,
        EconomyConfig economyConfig,
        TileInApps inApps)
    {
        (this.tileShopCatalog, this.liveOps, this.creativesQueue, this.shopRewards) = (tileShopCatalog, liveOps, creativesQueue, shopRewards);
        (this.networkStateProvider, this.adManager, this.gameServer) = (networkStateProvider, adManager, gameServer);
        (this.economyConfig, this.inApps) = (economyConfig, inApps);
        purchases = [.. PreferencesEx.GetObject<List<StartedPurchase?>>(PurchasesKey)?.OfType<StartedPurchase>().Where(purchase => IsWhole(purchase.Product)) ?? []];
        if (PreferencesEx.GetObject<TileShopProduct>(CurrentPurchaseProductKey) is { } latest && IsWhole(latest)) CurrentPurchase = new() { Product = latest };
        TakeOverOldPurchase();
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

    /// <summary>
    /// The one that has just started or ended: all who are told of either find here which it is. Null for a payment that
    /// comes back although its end was told.
    /// </summary>
    public StartedPurchase? CurrentPurchase
    {
        get;
        private set
        {
            field = value;
            PreferencesEx.SetObject(CurrentPurchaseProductKey, value?.Product);
        }
    }

    public TileShopProduct? CurrentPurchaseProduct => CurrentPurchase?.Product;

    public PurchaseScreenType CurrentPurchaseScreen => CurrentPurchase?.Screen ?? PurchaseScreenType.Shop;

    public void Initialize() => gameServer.RegisterInitCallHandler(_ => OpenStore().Forget());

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

    /// <summary>Asks until there is a catalogue: only an open store brings what was paid for in an earlier run.</summary>
    async Task OpenStore()
    {
        // Each new session asks anew, in place of the one before.
        var session = ++sessions;
        for (var attempt = 1; session == sessions && !await RefreshCurrentCatalog(); attempt++) await SDK.RetryCooldown(attempt * 5, LongestPause);
    }

    TileShopProduct? FindInCatalogue(string productId) => Products.FirstOrDefault(product => product.LiveOpsProduct.ProductId == productId);

    static bool IsWhole(TileShopProduct? product) => product is { IAPProduct: not null, LiveOpsProduct: not null };

    void TakeOverOldPurchase()
    {
        if (!App.Current.Preferences.Has(PaymentSuccessTriggerKey)) return;
        App.Current.Preferences.Delete(PaymentSuccessTriggerKey);
        if (CurrentPurchase != null) Keep(CurrentPurchase);
    }

    void Keep(StartedPurchase purchase)
    {
        purchases.Add(purchase);
        if (purchases.Count > MostPurchases) purchases.RemoveAt(0);
        PreferencesEx.SetObject(PurchasesKey, purchases);
    }

    StartedPurchase Describe(TileShopProduct product, PurchaseScreenType screen)
    {
        var offer = screen == PurchaseScreenType.Offer ? creativesQueue.OpenCreative : null;
        return new() { Product = product, Screen = screen, Offer = offer, OfferConfigRef = offer?.ConfigRef };
    }

    void StartPurchase(TileShopProduct product, PurchaseScreenType screen)
    {
        if (!networkStateProvider.IsConnected || !inApps.IsAvailable || !inApps.IsTheProductAvailableForPurchase(product.IAPProduct))
        {
            PurchaseStartFailed?.Invoke();
            return;
        }

        CurrentPurchase = Describe(product, screen) with { Number = inApps.MakePurchaseCount + 1 };
        Keep(CurrentPurchase);
        PurchaseStarted?.Invoke();
        var item = product.LiveOpsProduct;
        inApps.MakePurchase(product.IAPProduct, item.CurrentPrice!.StoreProductId, item.IntentJWT, tileShopCatalog.ConfigRef);
    }

    async Task WatchAd(TileShopProduct product, PurchaseScreenType screen, string placement)
    {
        var watched = CurrentPurchase = Describe(product, screen);
        WatchAdStarted?.Invoke();
        if (!await adManager.ShowRewardedVideoAsync(placement)) return;
        CurrentPurchase = watched;
        foreach (var reward in product.IAPProduct.Rewards ?? [])
            shopRewards.AddLocalReward(new() { Source = ShopRewards.WatchAdSource, Reward = reward, Metadata = SaleRewardsConverter.Describe(product.LiveOpsProduct) });
        SendAdRewardsBeforeConsuming?.SafeInvoke(shopRewards.RewardsToReceive);
        ProductClaimed?.Invoke();
    }

    void OnSuccessfulPurchase(StoreProduct product)
    {
        End(product);
        AddPurchaseInfo(product, null);
        SendRewardsBeforeConsuming?.SafeInvoke(shopRewards.RewardsToReceive);
        var price = CurrentPurchaseProduct?.LiveOpsProduct.CurrentPrice;
        PurchaseSucceeded?.SafeInvoke();
        if (price != null) liveOps.Trigger(new PaymentSuccessTrigger(price.Currency, PaymentSection));
    }

    void OnFailedPurchase(StoreProduct product, PurchaseFailureReason reason)
    {
        End(product);
        AddPurchaseInfo(product, reason);
        PurchaseFailed?.SafeInvoke(reason);
    }

    void End(StoreProduct product)
    {
        CurrentPurchase = purchases.Find(purchase => purchase.Number == product.PurchaseNumber);
        if (CurrentPurchase == null) return;
        purchases.Remove(CurrentPurchase);
        PreferencesEx.SetObject(PurchasesKey, purchases);
    }

    void AddPurchaseInfo(StoreProduct product, PurchaseFailureReason? reason) =>
        sessionPurchaseData.Add(new(product.Id, reason, product.Receipt, App.Current.Clock.GetLocalNow().DateTime, product.TransactionId));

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
}
