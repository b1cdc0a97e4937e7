using System.Globalization;
using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>
/// Buys at the store of the system. The game server hears of the intent before the player is asked to pay, and has the
/// last word on the receipt; only then the store is told that the purchase is done. So nothing paid for can get lost.
/// </summary>
/// <param name="storePurchasing">Null: the store that the program has set.</param>
public class InApps3(IStorePurchasing? storePurchasing = null) : BaseInApps
{
    const long DuplicateIntent = 4103;
    const int MaxRetryCooldown = 10;

    /// <summary>How long a purchase waits for the game server's session or for the store: the player cannot do anything else meanwhile.</summary>
    const double Patience = 20;

    /// <summary>An intent that stays open is revoked at the next purchase.</summary>
    const double RevokePatience = 5;

    const string CurrentProductIdKey = "KVQ_InApps2_CurrentProductId";
    const string MakePurchaseCountKey = "KVQ_InApps2_MakePurchaseCount";
    const string PurchasesKey = "KVQ_InApps2_Purchases";

    /// <summary>One that was left while the store asked for money may never end.</summary>
    const int MostPurchases = 20;

    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "IAP");
    readonly IStorePurchasing storePurchasing = storePurchasing ?? DefaultStorePurchasing.Current;

    /// <summary>Of this run: the store is always asked for all of them.</summary>
    readonly HashSet<string> allStoreProductIds = [];

    /// <summary>The store may deliver a purchase again while the server still looks at it.</summary>
    readonly HashSet<string> transactionsInProgress = [];

    /// <summary>Those that have not ended, in the order in which the store was asked for them.</summary>
    readonly List<Purchase> purchases = [.. PreferencesEx.GetObject<List<Purchase?>>(PurchasesKey)?.OfType<Purchase>() ?? []];

    CatalogResponse fullCatalog = new();
    ProductsConfig productsConfig = new();
    IStoreController? storeController;

    /// <summary>Those that the store has not answered yet, oldest first.</summary>
    readonly List<TaskCompletionSource<bool>> questions = [];

    /// <summary>Ends with the store's answer to the newest question.</summary>
    Task<bool>? initialisation;
    Task? fetchingCatalog;

    /// <summary>The product whose purchase was started last, by the number that the server knows it by.</summary>
    public int CurrentProductId
    {
        get => Preferences.Get(CurrentProductIdKey, 0);
        private set => Preferences.Set(CurrentProductIdKey, value);
    }

    /// <summary>Since the installation.</summary>
    public int MakePurchaseCount
    {
        get => Preferences.Get(MakePurchaseCountKey, 0);
        private set => Preferences.Set(MakePurchaseCountKey, value);
    }

    public override bool IsAvailable => Catalog is { Products.Count: > 0 } && initialisation is { IsCompletedSuccessfully: true, Result: true };

    static Preferences Preferences => App.Current.Preferences;

    public override void Init()
    {
        logger.Info?.Log("Init");
        FetchCatalog().Forget();
    }

    /// <summary>One request answers all who ask meanwhile.</summary>
    public override Task FetchCatalog()
    {
        logger.Info?.Log("FetchCatalog");
        if (fetchingCatalog is not { IsCompleted: false }) fetchingCatalog = Fetch();
        return fetchingCatalog;

        async Task Fetch()
        {
            try
            {
                var response = await SDK.GameServer.Call<CatalogResponse>("/payments/catalog", new CatalogRequest());
                if (!response.IsSuccessful) return;
                fullCatalog = response.Data!;
                await InitializeStorePurchasing();
            }
            finally
            {
                RaiseCatalogUpdated();
            }
        }
    }

    /// <summary>Reads the products from the file that the server names at the start of a session.</summary>
    public async Task LoadProductsConfig()
    {
        var url = (await SDK.GameServer.InitCallTask).ConfigUrl("products");
        var loaded = WebLink.IsWeb(url) ? await FileDownloader.Instance.DownloadDocument<ProductsConfig>(url, config => config.Products is { Count: > 0 }) : null;
        productsConfig = loaded ?? new();
    }

    public override Product? GetProduct(string id)
    {
        var product = productsConfig.Products.Find(product => product.Id == id);
        if (product == null) logger.Error?.Log($"Failed to find product with id \"{id}\"");
        return product;
    }

    /// <summary>Ends with whether the store can be used.</summary>
    public Task<bool> InitializeStorePurchasing(IEnumerable<string> storeProductIds)
    {
        fullCatalog = new() { Products = [.. storeProductIds.Select(Product.InStore)] };
        return InitializeStorePurchasing();
    }

    /// <summary>The same for the products that are known.</summary>
    public Task<bool> InitializeStorePurchasing()
    {
        logger.Info?.Log("Initialising the store");
        var question = new TaskCompletionSource<bool>();
        questions.Add(question);
        initialisation = question.Task;
        allStoreProductIds.UnionWith(fullCatalog.Products.Where(product => product.IsPurchase).Select(product => product.StoreId).OfType<string>());
        logger.Info?.Log($"Product list: ({string.Join(", ", allStoreProductIds.Select(id => $"\"{id}\""))})");
        storePurchasing.Initialize(new StoreListener(this, question), [.. allStoreProductIds]);
        return question.Task;
    }

    public override bool StoreProductIdsAvailable(IEnumerable<string> storeProductIds) => storeProductIds.All(IsStoreProductIdAvailableForPurchase);

    public bool IsStoreProductIdAvailableForPurchase(string? storeProductId) =>
        storeProductId != null && storeController?.Find(storeProductId) is { AvailableToPurchase: true };

    /// <summary>Whatever an advert pays for always is.</summary>
    public bool IsProductAvailableForPurchase(Product product) =>
        product.IsAd || product.IsPurchase && IsStoreProductIdAvailableForPurchase(product.StoreId);

    public override StoreProductMetadata? GetProductMetadata(Product product) =>
        product is { IsPurchase: true, StoreId: { } id } ? storeController?.Find(id)?.Metadata : null;

    public override void MakePurchase(Product product, string? storeProductId) => StartPurchase(
        product, storeProductId, "/payments/intent", id => new() { ProductId = id, StoreProductId = storeProductId }).Forget();

    public override void MakePurchase(Product product, string? storeProductId, string? intentJWT, string? configRef) => StartPurchase(
        product, storeProductId, "/payments/signed_intent",
        id => new SignedIntentRequest { ProductId = id, StoreProductId = storeProductId, IntentJWT = intentJWT, ConfigRef = configRef }).Forget();

    public override Task<bool> RestorePurchases()
    {
        logger.Info?.Log("Purchase restore started");

        // The store brings them by itself whenever it is initialised.
        return Task.FromResult(true);
    }

    void OnInitialized(IStoreController controller)
    {
        SDK.Analytics.LogEvent("IAP_Init_Success");
        logger.Info?.Log("The store is ready");
        storeController = controller;
        var available = fullCatalog.Products.ToLookup(IsProductAvailableForPurchase);
        foreach (var product in available[false]) logger.Warning?.Log($"Store product \"{product.StoreId}\" is not available for purchase");
        Catalog = new() { Name = fullCatalog.Name, Products = [.. available[true]] };
    }

    void OnInitializeFailed(StoreInitializationFailureReason reason, string? message)
    {
        SDK.Analytics.LogEvent("IAP_Init_Failed", new() { ["error"] = $"{reason}", ["message"] = message });
        logger.Warning?.Log($"The store is not ready. Reason: {reason} {message}");
    }

    /// <summary>The store knows by now what was asked before, but not yet what was asked later.</summary>
    void Answer(TaskCompletionSource<bool> question, bool isReady)
    {
        var answered = questions.GetRange(0, questions.IndexOf(question) + 1);
        questions.RemoveRange(0, answered.Count);
        foreach (var each in answered) each.SetResult(isReady);
    }

    PurchaseProcessingResult ProcessPurchase(StoreProduct product)
    {
        IsTransactionInProgress = true;
        SDK.Analytics.LogEvent("IAP_Process_Purchase", new() { ["store_product_id"] = product.Id, ["transaction_id"] = product.TransactionId });
        logger.Info?.Log($"ProcessPurchase(\"{product.Id}\", \"{product.TransactionId}\")");
        if (transactionsInProgress.Add(product.TransactionId ?? "")) VerifyPurchaseOnServer(product).Forget();
        return PurchaseProcessingResult.Pending;
    }

    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason)
    {
        SDK.Analytics.LogEvent("IAP_Purchase_Failed", new() { ["store_product_id"] = product.Id, ["reason"] = $"{reason}" });
        logger.Info?.Log($"OnPurchaseFailed(\"{product.Id}\", {reason})");
        RevokeIntentAndFail(PurchaseOf(product), product, reason).Forget();
    }

    async Task StartPurchase(Product product, string? storeProductId, string endpoint, Func<int, IntentRequest> createRequest)
    {
        MakePurchaseCount++;
        logger.Info?.Log($"Starting purchase {MakePurchaseCount} for product \"{product.Id}\" with store id \"{storeProductId}\"");
        SDK.Analytics.LogEvent("IAP_Make_Purchase", new()
        {
            ["kvq_product_id"] = product.Id,
            ["store_product_id"] = storeProductId,
            ["count"] = MakePurchaseCount.ToString(CultureInfo.InvariantCulture),
        });
        var isNumber = int.TryParse(product.Id, CultureInfo.InvariantCulture, out var id);
        CurrentProductId = id;
        var purchase = new Purchase { Number = MakePurchaseCount, ProductId = id, StoreProductId = storeProductId };
        Keep(purchase);

        // The receipt may come in the next run. The shop notes what it sells in the same place.
        Preferences.Save();
        Tell(() => AnalyticsDelegate.PurchaseStarted(product));
        if (!isNumber || string.IsNullOrEmpty(storeProductId) || !await IsInTime(SDK.GameServer.InitCallTask, Patience))
        {
            FailPurchase(purchase, null, PurchaseFailureReason.Unknown);
            return;
        }

        var openIntent = () => SDK.GameServer.LoggedCall<GameServerEmptyResponse>(endpoint, createRequest(id)).OrGoOn();
        var response = await openIntent();
        if (response is { HttpStatusCode: 422, ErrorData.ErrorCode: DuplicateIntent })
        {
            // The program was ended while the player was asked to pay.
            logger.Info?.Log("Attempting to revoke current intent to fix \"Duplicate intent\" error");
            await RevokeIntent(purchase);
            response = await openIntent();
        }

        if (response?.HttpStatusCode == 200) await MakePurchase(purchase, storeProductId);
        else FailPurchase(purchase, null, PurchaseFailureReason.Unknown);
    }

    static async Task<bool> IsInTime(Task task, double seconds) =>
        task.IsCompleted || await Task.WhenAny(task, Wait.Seconds(seconds).AsTask()) == task;

    async Task MakePurchase(Purchase purchase, string storeProductId)
    {
        // The shop may be asking the store for new products at this moment.
        await IsInTime(Wait.Until(() => initialisation is not { IsCompleted: false }).AsTask(), Patience);
        if (IsAvailable)
        {
            Keep(purchase);
            storeController!.InitiatePurchase(storeProductId);
            return;
        }

        logger.Error?.Log($"Purchase of \"{storeProductId}\" failed: the store is not initialised");
        await RevokeIntentAndFail(purchase, null, PurchaseFailureReason.PurchasingUnavailable);
    }

    /// <summary>The store is told in every case, once the server has decided.</summary>
    async Task VerifyPurchaseOnServer(StoreProduct product)
    {
        var purchase = PurchaseOf(product);
        purchase.TransactionId = product.TransactionId;
        SavePurchases();
        await VerifyReceipt(purchase, product);
        logger.Info?.Log($"Finishing purchase (\"{product.Id}\", \"{product.TransactionId}\")");
        transactionsInProgress.Remove(product.TransactionId ?? "");
        IsTransactionInProgress = transactionsInProgress.Count > 0;
        storeController!.ConfirmPendingPurchase(product);
    }

    /// <summary>Asks until the server has decided: the player has paid.</summary>
    async Task VerifyReceipt(Purchase purchase, StoreProduct product)
    {
        for (var attempt = 1; ; attempt++)
        {
            var response = await SDK.GameServer.LoggedCall<VerifyReceiptResponse2>("/payments/verify", new VerifyReceiptRequest { Receipt = product.Receipt }).OrGoOn();
            if (response is { IsSuccessful: true })
            {
                logger.Info?.Log($"Successfully completed receipt verification (\"{product.Id}\", \"{product.TransactionId}\")");
                ProcessSuccessfulPurchase(purchase, product, response.Data!.Items, response.Data.Sandbox);
                return;
            }

            if (response is { HttpStatusCode: 422 })
            {
                logger.Error?.Log($"/api/payments/verify failed. Code {response.ErrorData?.ErrorCode} \"{response.ErrorData?.Message}\"");
                if (response.ErrorData?.ErrorCode is not (ErrorCodes.TokenIsEmpty or ErrorCodes.InvalidToken))
                {
                    await RevokeIntentAndFail(purchase, product, PurchaseFailureReason.Unknown);
                    return;
                }

                // That was about the session and not about the receipt.
                SDK.GameServer.ForceReinit();
            }

            await SDK.RetryCooldown(attempt, MaxRetryCooldown);
        }
    }

    void ProcessSuccessfulPurchase(Purchase purchase, StoreProduct storeProduct, UserReward[] userRewards, bool sandbox)
    {
        foreach (var reward in userRewards)
        {
            reward.TransactionId = storeProduct.TransactionId;
            Tell(() => SDK.Rewards.AddReward(reward));
        }

        Drop(purchase);
        RaiseSuccessfulPurchase(storeProduct with { PurchaseNumber = purchase.Number });
        var product = ProductOf(purchase);
        Tell(() => AnalyticsDelegate.PurchaseSuccess(product, storeProduct.TransactionId));
        if (GetProductMetadata(product) is { } price)
            Tell(() => SDK.RevenueTracker.TrackIapRevenue(new(price.LocalizedPrice, price.IsoCurrencyCode ?? "", storeProduct.TransactionId ?? "", sandbox)));
    }

    async Task RevokeIntentAndFail(Purchase purchase, StoreProduct? product, PurchaseFailureReason reason)
    {
        await RevokeIntent(purchase);
        FailPurchase(purchase, product, reason);
    }

    Task RevokeIntent(Purchase purchase) => IsInTime(SDK.GameServer.LoggedCall<GameServerEmptyResponse>(
        "/payments/revoke", new IntentRequest { ProductId = purchase.ProductId, StoreProductId = purchase.StoreProductId }).OrGoOn(), RevokePatience);

    /// <param name="storeProduct">Null when the store was not reached.</param>
    void FailPurchase(Purchase purchase, StoreProduct? storeProduct, PurchaseFailureReason reason)
    {
        logger.Info?.Log($"Purchase failed. Reason: {reason}");
        Drop(purchase);
        RaiseFailedPurchase((storeProduct ?? new(purchase.StoreProductId ?? "", null)) with { PurchaseNumber = purchase.Number }, reason);
        Tell(() => AnalyticsDelegate.PurchaseFailure(ProductOf(purchase), reason));
    }

    static Product ProductOf(Purchase purchase) =>
        new() { Id = purchase.ProductId.ToString(CultureInfo.InvariantCulture), StoreId = purchase.StoreProductId, Type = Product.TypePurchase };

    /// <summary>The store names only the product. It means the purchase that it was asked for last, unless it has brought the same payment before.</summary>
    Purchase PurchaseOf(StoreProduct product) =>
        purchases.Find(purchase => purchase.TransactionId != null && purchase.TransactionId == product.TransactionId)
        ?? purchases.FindLast(purchase => purchase.TransactionId == null && purchase.StoreProductId == product.Id)
        ?? new() { Number = 0, ProductId = CurrentProductId, StoreProductId = product.Id };

    /// <summary>As the latest.</summary>
    void Keep(Purchase purchase)
    {
        purchases.Remove(purchase);
        purchases.Add(purchase);
        if (purchases.Count > MostPurchases) purchases.RemoveAt(0);
        SavePurchases();
    }

    void Drop(Purchase purchase)
    {
        purchases.Remove(purchase);
        SavePurchases();
    }

    void SavePurchases() => PreferencesEx.SetObject(PurchasesKey, purchases);

    /// <summary>A listener that fails does not stop a purchase.</summary>
    static void Tell(Action action) => action.SafeInvoke();

    /// <summary>For shops that have their products from elsewhere.</summary>
    protected void SetProducts(List<Product> products)
    {
        fullCatalog = new() { Products = products };
        productsConfig = new() { Products = products };
    }

    /// <summary>Brings the store's answer to one question, and all else that the store has to say.</summary>
    sealed class StoreListener(InApps3 inApps, TaskCompletionSource<bool> question) : IStoreListener
    {
        public void OnInitialized(IStoreController controller)
        {
            inApps.OnInitialized(controller);
            inApps.Answer(question, isReady: true);
        }

        public void OnInitializeFailed(StoreInitializationFailureReason reason, string? message)
        {
            inApps.OnInitializeFailed(reason, message);
            inApps.Answer(question, isReady: false);
        }

        public PurchaseProcessingResult ProcessPurchase(StoreProduct product) => inApps.ProcessPurchase(product);

        public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason) => inApps.OnPurchaseFailed(product, reason);
    }
}
