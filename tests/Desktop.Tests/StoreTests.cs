/*
 * Checks that a paid purchase reaches the game exactly once, even if the program dies or the disk
 * hangs in between. Both tests run a Store against the nested Game listener, which records what it
 * was given in the preferences. The kill test reads that record in a following run, while the slow
 * disk test counts deliveries within one run.
 */
using Engine;
using Halvark;

namespace Desktop.Tests;

public class StoreTests
{
    [Fact]
    public void Killed_at_any_write_the_game_has_what_was_paid_for_or_gets_it()
    {
        using var host = new TestHost();
        host.Frame(0);
        // The paid purchase is on disk before the kill points are tried, so that it is there to be
        // delivered whenever the run ends.
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(host.App.Files.DataFolder, "store")).FullName, "purchases.json"), """[{"ProductId": "coins_s", "TransactionId": "1"}]""");
        KillPoints.Check(host, () =>
        {
            new Store().Initialize(new Game(), ["coins_s"]);
            host.Advance(1);
        }, options =>
        {
            using var next = new TestHost(options);
            next.Frame(0);
            // The saved key proves delivery. Without it a new Store must deliver the purchase now;
            // anything but one delivery gives "lost", which is neither of the accepted results.
            if (next.App.Preferences.Has("coins_s")) return "given";
            var game = new Game();
            new Store().Initialize(game, ["coins_s"]);
            next.Advance(1);
            return game.Given == 1 ? "paid" : "lost";
        }, before: "paid", after: "given");
    }

    [Fact]
    public void What_the_game_has_taken_while_the_disk_was_slow_is_not_delivered_again()
    {
        using var host = new TestHost(new() { WorksBesideFrames = true });
        host.Frame(0);
        var (store, game) = (new Store(), new Game());
        store.Initialize(game, ["coins_s"]);
        host.Advance(0.1);
        store.InitiatePurchase("coins_s");
        using (new StuckDisk())
        {
            host.Advance(1);
            host.Click(host.App.Scenes.Find("Buy")!);
            host.Advance(1);
            // Initializing again while the save is still stuck is the moment at which a purchase
            // not yet marked as finished on disk could be delivered twice.
            store.Initialize(game, ["coins_s"]);
            host.Advance(1);
        }

        host.Complete(host.App.Preferences.WhenSaved());
        host.Advance(0.1);
        Assert.Equal(1, game.Given);
    }

    /// <summary>Takes whatever was paid for at once.</summary>
    sealed class Game : IStoreListener
    {
        public int Given { get; private set; }

        public void OnInitialized(IStoreController controller) { }

        public void OnInitializeFailed(StoreInitializationFailureReason reason, string? message) { }

        public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason) { }

        public PurchaseProcessingResult ProcessPurchase(StoreProduct product)
        {
            // Stored under the product id, which is the key the kill test looks for.
            App.Current.Preferences.Set(product.Id, ++Given);
            App.Current.Preferences.Save();
            return PurchaseProcessingResult.Complete;
        }
    }
}
