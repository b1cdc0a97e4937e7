using Engine;
using Halvark;
using Newtonsoft.Json;
using Tiles;

namespace Desktop;

/// <summary>
/// Stands in for the store of a phone: it asks instead of taking money. Its prices, and the terms of its names, are in
/// "server/store.json". A purchase that the game has not confirmed is kept and delivered again.
/// </summary>
sealed class Store : IStorePurchasing, IStoreController
{
    readonly App app = App.Current;
    readonly StorePrices prices;
    readonly string path;
    readonly HashSet<string> products = [];
    readonly List<Receipt> pending;
    IStoreListener? listener;
    bool isAsking;

    public Store()
    {
        prices = JSON.DeserializeFromResources<StorePrices>("server/store") ?? new();
        path = Path.Combine(app.Files.DataFolder, "store", "purchases.json");
        pending = [.. JSON.DeserializeFromFile<List<Receipt?>>(path)?.OfType<Receipt>().Where(receipt => receipt is { ProductId: not null, TransactionId: not null }) ?? []];
    }

    public void Initialize(IStoreListener listener, IReadOnlyCollection<string> productIds)
    {
        products.UnionWith(productIds);
        app.Post(() =>
        {
            this.listener = listener;
            listener.OnInitialized(this);
            foreach (var receipt in pending.ToArray()) Deliver(receipt);
        });
    }

    public StoreProduct? Find(string storeProductId) =>
        products.Contains(storeProductId) && prices.Prices.TryGetValue(storeProductId, out var price) ? new(storeProductId, new(price, prices.Currency)) : null;

    public void InitiatePurchase(string storeProductId) => Sell(storeProductId).Forget();

    /// <summary>It is forgotten behind what the game saves of it in this frame.</summary>
    public void ConfirmPendingPurchase(StoreProduct product)
    {
        pending.RemoveAll(receipt => receipt.TransactionId == product.TransactionId);
        app.Preferences.Save(() => Save().Forget());
    }

    async Task Sell(string id)
    {
        if (Find(id) is not { } product || isAsking)
        {
            listener!.OnPurchaseFailed(new(id, null), isAsking ? PurchaseFailureReason.ExistingPurchasePending : PurchaseFailureReason.ProductUnavailable);
            return;
        }

        var answer = await Ask(product);
        if (answer != "Buy")
        {
            listener!.OnPurchaseFailed(product, answer == "Cancel" ? PurchaseFailureReason.UserCancelled : PurchaseFailureReason.PaymentDeclined);
            return;
        }

        var receipt = new Receipt(id, Guid.NewGuid().ToString("N"));
        pending.Add(receipt);
        await Save();
        // On a slow disk the game may have asked for it, and confirmed it, meanwhile.
        if (pending.Contains(receipt)) Deliver(receipt);
    }

    async Task<string> Ask(StoreProduct product)
    {
        isAsking = true;
        try
        {
            return await Dialog.Ask(Text("title"), Question(product), ("Decline", Text("decline")), ("Cancel", Text("cancel")), ("Buy", Text("buy")));
        }
        finally
        {
            isAsking = false;
        }
    }

    string Question(StoreProduct product)
    {
        var name = prices.Names.GetValueOrDefault(product.Id) is { } term ? app.Language.Translate(term) : null;
        return Text("question").Replace("{Param0}", name ?? product.Id).Replace("{Param1}", product.Metadata!.GetLocalizedPriceWithIsoCode());
    }

    string Text(string part) => app.Language.Translate($"store/{part}") ?? "";

    void Deliver(Receipt receipt)
    {
        var purchase = new StoreProduct(receipt.ProductId, Find(receipt.ProductId)?.Metadata) { TransactionId = receipt.TransactionId, Receipt = receipt.Text };
        if (listener!.ProcessPurchase(purchase) == PurchaseProcessingResult.Complete) ConfirmPendingPurchase(purchase);
    }

    async Task Save()
    {
        Receipt[] kept = [.. pending];
        try
        {
            await app.Files.InTurn(() => JSON.SerializeToFile(path, kept));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The store cannot keep its purchases: {e.Message}");
        }
    }

    [JsonObject(MemberSerialization.OptIn)]
    sealed class StorePrices
    {
        [JsonProperty("currency")]
        public string Currency { get; init; } = "USD";

        [JsonProperty("prices")]
        public Dictionary<string, decimal> Prices { get; init; } = [];

        [JsonProperty("names")]
        public Dictionary<string, string> Names { get; init; } = [];
    }
}
