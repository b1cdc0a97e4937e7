/*
 * Tests the path of a purchase between the game, the store and the server: an intent is made, the
 * store is asked, the receipt is verified and the store's transaction is confirmed. OpenShop
 * starts a platform with a session and a FakeStore, and tests script the server's answers with
 * Host.Answer before they call Buy or Store.Pay. Waiting and retries run on the host's clock, so
 * results appear after Host.Advance. Outcomes, Store.Asked and Store.Confirmed record what came
 * out.
 */
using Engine;

namespace Halvark.Tests;

public class PurchaseTests
{
    static readonly WebAnswer Done = WebAnswer.Received(200, "{}");

    [Fact]
    public void A_purchase_is_paid_then_verified_until_the_server_decides_then_confirmed()
    {
        using var shop = new OpenShop("17");
        shop.Host.Answer("/payments/intent", Done);
        // The answers are used up in order: two failures that are retried, then the decision.
        shop.Host.Answer("/payments/verify", WebAnswer.Received(500, ""), WebAnswer.Received(500, ""),
            WebAnswer.Received(200, """{"items": [null, {"metadata": []}, {"user_reward_id": 5, "reward": {"reward_type": "coins", "quantity": 3} }]}"""));
        var received = new List<(long, string?)>();
        SDK.Rewards.RewardReceived += reward => received.Add((reward.Id, reward.TransactionId));
        // A listener that throws must not keep the transaction from being confirmed.
        shop.InApps.SuccessfulPurchase += _ => throw new InvalidOperationException("A listener fails.");

        shop.Buy();
        Assert.Equal(["17"], shop.Store.Asked);
        shop.Store.Pay("17");
        // The store reports the same transaction twice, which must lead to one reward and one
        // confirmation.
        shop.Store.Pay("17");
        // At 2.9 seconds after the payment the retries are still going on and nothing may be
        // confirmed; by 3.2 the third answer has decided.
        shop.Host.Advance(2.9);
        Assert.Empty(shop.Store.Confirmed);
        Assert.True(shop.InApps.IsTransactionInProgress);
        shop.Host.Advance(0.3);

        Assert.Equal([(5, "t17")], received);
        Assert.Equal(["t17"], shop.Store.Confirmed);
        Assert.Equal(["success"], shop.Outcomes);
        Assert.False(shop.InApps.IsTransactionInProgress);
        // "secret" is the receipt that FakeStore hands out, and it must not show up in the log.
        Assert.DoesNotContain(shop.Host.Log, line => line.Text.Contains("secret"));
    }

    /// <summary>
    /// In all rows the purchase fails before the store is asked. Code 4103 causes one revoke, after
    /// which the repeated intent is refused again and the purchase gives up. The id "coins" is not
    /// a number and fails even with an answer of 200.
    /// </summary>
    [Theory]
    [InlineData("17", 422, 4103, "Unknown", 1)]
    [InlineData("17", 422, 1, "Unknown", 0)]
    [InlineData("17", 500, 0, "Unknown", 0)]
    [InlineData("coins", 200, 0, "Unknown", 0)]
    public void Without_an_intent_nobody_pays(string id, int status, int code, string reason, int revoked)
    {
        using var shop = new OpenShop(id);
        shop.Host.Answer("/payments/intent", WebAnswer.Received(status, $$"""{"code": {{code}}}"""));
        shop.Host.Answer("/payments/revoke", Done);

        shop.Buy();

        Assert.Empty(shop.Store.Asked);
        Assert.Equal([reason], shop.Outcomes);
        Assert.Equal(revoked, shop.Calls("/payments/revoke"));
    }

    [Fact]
    public void An_intent_that_an_earlier_run_left_open_is_taken_back_and_the_player_can_pay()
    {
        using var shop = new OpenShop("17");
        // Refused once with 4103, then accepted: the purchase revokes the old intent, asks a
        // second time and goes on to the store.
        shop.Host.Answer("/payments/intent", WebAnswer.Received(422, """{"code": 4103}"""), Done);
        shop.Host.Answer("/payments/revoke", Done);

        shop.Buy();

        Assert.Equal(["17"], shop.Store.Asked);
        Assert.Equal((1, 2), (shop.Calls("/payments/revoke"), shop.Calls("/payments/intent")));
        // The store was asked but has not paid yet, so there is neither success nor failure.
        Assert.Empty(shop.Outcomes);
    }

    [Fact]
    public void An_answer_of_the_store_ends_its_own_question_and_those_before_it_and_a_purchase_waits_for_all()
    {
        using var shop = new OpenShop("17");
        shop.Host.Answer("/payments/intent", Done);
        // Set after OpenShop's own initialization was answered, so the questions from here on stay
        // open until a test answers them.
        shop.Store.IsSilent = true;
        var (first, second) = (Ask(), Ask());
        shop.Buy();
        var third = Ask();

        // Answering the second question also ends the first, but not the third, which was asked
        // later. While that one is open the shop is unavailable and the purchase waits.
        second.Listener.OnInitialized(shop.Store);
        shop.Host.Advance(1);
        Assert.Equal((true, true, false), (first.Answer.IsCompleted, second.Answer.IsCompleted, third.Answer.IsCompleted));
        Assert.False(shop.InApps.IsAvailable);

        third.Listener.OnInitialized(shop.Store);
        shop.Host.Advance(1);
        Assert.True(third.Answer.Result && shop.InApps.IsAvailable);
        Assert.Equal(["17"], shop.Store.Asked);
        Assert.Empty(shop.Outcomes);

        (Task<bool> Answer, IStoreListener Listener) Ask() => (shop.InApps.InitializeStorePurchasing(["17"]), shop.Store.Listener);
    }

    [Fact]
    public void A_refused_receipt_is_confirmed_and_a_lost_session_is_no_refusal()
    {
        using var shop = new OpenShop("17");
        shop.Host.Answer("/payments/revoke", Done);
        // The first 422, with code 2020, is no decision and the receipt is verified again. The
        // second, with code 9, refuses it.
        shop.Host.Answer("/payments/verify", WebAnswer.Received(422, """{"code": 2020}"""), WebAnswer.Received(422, """{"code": 9}"""));
        shop.Store.Pay("17");
        shop.Host.Advance(0.5);
        Assert.Empty(shop.Outcomes);

        shop.Host.Advance(5);

        Assert.Equal(["Unknown"], shop.Outcomes);
        // A refused transaction is confirmed as well, which ends it at the store.
        Assert.Equal(["t17"], shop.Store.Confirmed);
    }

    [Fact]
    public void A_store_that_is_asked_twice_answers_all_and_one_that_fails_ends_the_purchase()
    {
        using var shop = new OpenShop("17");
        shop.Host.Answer("/payments/intent", Done);
        shop.Host.Answer("/payments/revoke", Done);
        shop.Store.IsSilent = true;
        // Two questions with different lists are open at once, and the single failure below must
        // answer both with false.
        var (first, second) = (shop.InApps.InitializeStorePurchasing(["17"]), shop.InApps.InitializeStorePurchasing(["17", "18"]));
        Assert.False(shop.InApps.IsAvailable);
        shop.Buy();
        Assert.Empty(shop.Store.Asked);

        shop.Store.Listener.OnInitializeFailed(StoreInitializationFailureReason.PurchasingUnavailable);
        shop.Host.Advance(1);

        Assert.False(first.Result || second.Result);
        // The store's own reason reaches the listener, and the waiting purchase takes its intent
        // back with one revoke.
        Assert.Equal(["PurchasingUnavailable"], shop.Outcomes);
        Assert.Equal(1, shop.Calls("/payments/revoke"));
    }

    [Fact]
    public void A_list_of_products_that_cannot_be_read_is_fetched_again()
    {
        using var shop = new OpenShop("17");
        foreach (var answer in (string[])["<html>", """{"products": null}""", """{"products": [{"id": "17"}]}"""])
        {
            // Checked before each answer, so the product must still be unknown after both
            // unreadable lists, and each load has to fetch again.
            Assert.Null(shop.InApps.GetProduct("17"));
            shop.Host.Web.On("GET", "https://files.invalid/products", _ => WebAnswer.Received(200, answer));
            shop.Host.Complete(shop.InApps.LoadProductsConfig());
        }

        Assert.NotNull(shop.InApps.GetProduct("17"));
    }

    /// <summary>A platform with a session, and a store with one product whose id is also the server's.</summary>
    sealed class OpenShop : IDisposable
    {
        readonly string id;

        public OpenShop(string id)
        {
            this.id = id;
            Host = new(new() { ExpectsExceptions = true });
            // Gives the session and the address of the product list, and so must be set before
            // StartPlatform. The list itself is not served here, so GetProduct finds nothing at
            // first.
            Host.Answer("/install_init", WebAnswer.Received(200, """{"token": "t", "configs": {"products": {"url": "https://files.invalid/products"}}}"""));
            Host.Answer("/init", Done);
            Host.StartPlatform();
            Host.Advance(1);
            InApps = new(Store);
            InApps.SuccessfulPurchase += _ => Outcomes.Add("success");
            InApps.FailedPurchase += (_, reason) => Outcomes.Add($"{reason}");
            // The store is not silent yet and answers within the call, so a shop is available as
            // soon as it is constructed.
            Host.Complete(InApps.InitializeStorePurchasing([id]));
        }

        public TestHost Host { get; }

        public FakeStore Store { get; } = new();

        public InApps3 InApps { get; }

        public List<string> Outcomes { get; } = [];

        public void Buy()
        {
            InApps.MakePurchase(new() { Id = id, Type = Product.TypePurchase, StoreId = id });
            // Lets the intent and the question to the store run. Payment is a separate step,
            // Store.Pay.
            Host.Advance(1);
        }

        public int Calls(string endpoint) => Host.Web.Requests.Count(request => request.Url.EndsWith(endpoint));

        public void Dispose() => Host.Dispose();
    }

    sealed class FakeStore : IStorePurchasing, IStoreController
    {
        /// <summary>
        /// Null until the first Initialize, and replaced by each later one, so Pay speaks to the
        /// latest listener.
        /// </summary>
        public IStoreListener Listener { get; private set; } = null!;

        public bool IsSilent { get; set; }

        public List<string> Asked { get; } = [];

        public List<string?> Confirmed { get; } = [];

        public void Initialize(IStoreListener listener, IReadOnlyCollection<string> productIds)
        {
            Listener = listener;
            if (!IsSilent) listener.OnInitialized(this);
        }

        public StoreProduct? Find(string storeProductId) => new(storeProductId, null);

        public void InitiatePurchase(string storeProductId) => Asked.Add(storeProductId);

        public void ConfirmPendingPurchase(StoreProduct product) => Confirmed.Add(product.TransactionId);

        /// <summary>
        /// The transaction id comes from the product id, "17" giving "t17", so paying twice repeats
        /// one transaction.
        /// </summary>
        public void Pay(string id) => Listener.ProcessPurchase(new(id, null) { TransactionId = "t" + id, Receipt = "secret" });
    }
}
