namespace Halvark;

/// <summary>Purchases for real money.</summary>
public abstract class BaseInApps
{
    /// <summary>Raised after the server was asked for its catalogue, whatever it answered.</summary>
    public event Action? CatalogUpdated;

    /// <summary>Raised when the server has accepted a payment. What was bought has come through the <see cref="RewardsManager"/>.</summary>
    public event Action<StoreProduct>? SuccessfulPurchase;

    public event Action<StoreProduct, PurchaseFailureReason>? FailedPurchase;

    /// <summary>What can be bought now; null until the store is ready.</summary>
    public CatalogResponse? Catalog { get; protected set; }

    public IInAppsAnalyticsDelegate AnalyticsDelegate { get; set; } = new InAppsAnalyticsDelegate();

    /// <summary>Somebody has paid, and the store does not know yet that the game has taken notice.</summary>
    public bool IsTransactionInProgress { get; protected set; }

    public virtual int RequiredApiLevel => 4;

    public virtual bool IsAvailable => false;

    public abstract void Init();

    public abstract bool StoreProductIdsAvailable(IEnumerable<string> storeProductIds);

    public abstract Task FetchCatalog();

    public void MakePurchase(Product product) => MakePurchase(product, product.StoreId);

    public abstract void MakePurchase(Product product, string? storeProductId);

    /// <param name="intentJWT">The server's token for this product. Not for the log.</param>
    /// <param name="configRef">The catalogue that the product stands in.</param>
    public abstract void MakePurchase(Product product, string? storeProductId, string? intentJWT, string? configRef);

    public abstract StoreProductMetadata? GetProductMetadata(Product product);

    public abstract Product? GetProduct(string id);

    /// <summary>Earlier purchases that are found come like new ones.</summary>
    public abstract Task<bool> RestorePurchases();

    protected void RaiseCatalogUpdated() => CatalogUpdated?.SafeInvoke();

    protected void RaiseSuccessfulPurchase(StoreProduct product) => SuccessfulPurchase?.SafeInvoke(product);

    protected void RaiseFailedPurchase(StoreProduct product, PurchaseFailureReason reason)
    {
        foreach (var handler in Delegate.EnumerateInvocationList(FailedPurchase)) ((Action)(() => handler(product, reason))).SafeInvoke();
    }
}
