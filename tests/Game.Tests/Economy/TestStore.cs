/*
 * Stands in for the store and the payment server, so tests can buy without either. Open connects
 * it to a host and must come before Buy, which initialises purchasing and starts the payment. The
 * game then calls InitiatePurchase; Decide settles the outcome, a paid product goes to the
 * listener, and its receipt comes back to the faked verify endpoint. A payment stays in the paid
 * list until ConfirmPendingPurchase, so one instance used across restarts delivers it again.
 */
using System.Text;
using Engine;
using Halvark;
using Halvark.LiveOpsClient;
using Newtonsoft.Json.Linq;

namespace Tiles.Tests;

/// <summary>Sells coins, together with the game server's part in it. What was paid for comes again until the game has taken it.</summary>
sealed class TestStore : IStorePurchasing, IStoreController
{
    public const int Coins = 30;

    const string Server = "https://production.invalid/api/v4/";

    /// <summary>
    /// The two differ in id, store id and price, so events and sums can be told apart, while both
    /// bring the same 30 coins.
    /// </summary>
    static readonly ShopItem[] Items = [Item("17", "coins", 2), Item("18", "trunk", 5)];

    /// <summary>The live-ops server's answer.</summary>
    public static string Catalogue => JSON.Serialize(new { catalog = new Shop { Sections = new() { ["all"] = new() { Items = Items } } } });

    readonly List<StoreProduct> paid = [];
    IStoreListener listener = null!;
    int payments;

    /// <summary>How the player or the bank decides, and when. Null: it is paid.</summary>
    public Func<string, Task<PurchaseFailureReason?>> Decide { get; set; } = _ => Task.FromResult<PurchaseFailureReason?>(null);

    /// <summary>The status with which the server answers a receipt: 200 accepts it, 422 refuses it.</summary>
    public Func<int> Verify { get; set; } = () => 200;

    /// <summary>After each start.</summary>
    public void Open(TestHost host)
    {
        DefaultStorePurchasing.Current.Store = this;
        foreach (var endpoint in new[] { "install_init", "init", "payments/signed_intent", "payments/revoke" })
            host.Web.On("POST", Server + endpoint, _ => WebAnswer.Received(200, """{"token": "t"}"""));
        // Verify is called for each request, so a test can change the answer while a payment is
        // waiting. The receipt is written without quotes as the reward's id, which works because
        // receipts here are plain numbers; each payment thus gets an id of its own.
        host.Web.On("POST", Server + "payments/verify", request => WebAnswer.Received(Verify(), $$"""
            {"code": 9, "items": [{"user_reward_id": {{JObject.Parse(Encoding.UTF8.GetString(request.Body!))["receipt"]}}, "source": "purchase", "reward": {"reward_type": "coins", "quantity": {{Coins}} } }]}
            """));
    }

    /// <summary>As the shop does it.</summary>
    public static void Buy(RunningGame game, string product = "coins")
    {
        game.Get<TileInApps>().InitializeStorePurchasing(Items.Select(item => item.CurrentPrice!.StoreProductId!));
        game.Get<TileShop>().StartPurchase(Items.Single(item => item.CurrentPrice!.StoreProductId == product), PurchaseScreenType.Shop);
    }

    /// <summary>
    /// Uses the content of the first item without a sale, so the advert brings exactly Coins.
    /// </summary>
    public static void WatchAd(RunningGame game) =>
        game.Get<TileShop>().StartWatchAd(new ShopItem { PriceType = PriceType.Ads, ItemProduct = Items[0].ItemProduct }, PurchaseScreenType.Shop);

    public void Initialize(IStoreListener listener, IReadOnlyCollection<string> productIds)
    {
        this.listener = listener;
        listener.OnInitialized(this);
        // Loops over a copy, because the listener may confirm a product during the call, and
        // removing it from the list being walked would throw.
        foreach (var product in paid.ToList()) listener.ProcessPurchase(product);
    }

    public StoreProduct? Find(string storeProductId) => new(storeProductId, null);

    public void InitiatePurchase(string storeProductId) => Ask(storeProductId).Forget();

    public void ConfirmPendingPurchase(StoreProduct product) => paid.Remove(product);

    static ShopItem Item(string id, string storeId, float price) => new()
    {
        ProductId = id,
        PriceType = PriceType.PriceReal,
        Price = new() { StoreProductId = storeId, Currency = price },
        ItemProduct = new() { ItemContent = [new() { ItemType = RewardTypes.Coins, Quantity = Coins }] },
    };

    async Task Ask(string id)
    {
        // With the default Decide the task is already finished, so the rest runs before
        // InitiatePurchase returns. A test that wants a pending payment supplies an unfinished
        // task.
        var refusal = await Decide(id);
        if (refusal is { } reason)
        {
            listener.OnPurchaseFailed(new(id, null), reason);
            return;
        }

        // The counter rises in the first assignment and is read in the second, so both texts carry
        // the same number, "1" for the first payment.
        var product = new StoreProduct(id, null) { TransactionId = $"{++payments}", Receipt = $"{payments}" };
        // Added before the listener hears of it: a confirmation given during the call must find
        // the product, or it would be delivered again at the next start.
        paid.Add(product);
        listener.ProcessPurchase(product);
    }
}
