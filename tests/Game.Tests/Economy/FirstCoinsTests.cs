/*
 * Checks that coins reach the player's stored inventory exactly once: the first coins, which
 * CoinsHelper gives when the settings allow it, and added coins whose display breaks. Both tests
 * use the real Inventory on the host's preferences.
 */
using Engine;

namespace Tiles.Tests;

public class FirstCoinsTests
{
    [Fact]
    public void A_new_player_gets_coins_once_as_soon_as_there_are_any()
    {
        using var host = new TestHost();
        host.Frame(0);
        var inventory = new Inventory("main_inventory", host.App.Preferences);

        // The rounds share one inventory. With coins disabled nothing is given, the second round
        // gives 200, and the third offers 300 but finds the gift already made.
        foreach (var (settings, coins) in new[]
        {
            ("""{"coins": {"enable": false, "initial_inventory": 200} }""", 0),
            ("""{"coins": {"enable": true, "initial_inventory": 200} }""", 200),
            ("""{"coins": {"enable": true, "initial_inventory": 300} }""", 200),
        })
        {
            // Each time the program starts anew.
            var remote = new FakeRemoteConfig(settings);
            var economy = new EconomyConfig(Provider<CoinsConfig>("coins"), Provider<PricesConfig>("prices"), Provider<ShopConfig>("shop"));
            _ = new CoinsHelper(inventory, new Records(), economy, Fake.Of<IGameServer>());
            economy.UpdateConfigs();
            // Settings may arrive more than once in a run, and the repetition must not give the
            // coins again.
            economy.UpdateConfigs();
            Assert.Equal(coins, inventory.GetItemCount("coins"));

            ConfigProviderFromRemoteConfig<T> Provider<T>(string key) where T : class, new() => new(key, false, remote);
        }
    }

    [Fact]
    public void A_display_that_fails_costs_the_player_nothing()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        host.Frame(0);
        var inventory = new Inventory("main_inventory", host.App.Preferences);
        inventory.SubscribeCountChangedHandler("coins", (_, _) => throw new InvalidOperationException("It broke."));

        inventory.Add("coins", 30);
        // A new Inventory reads what was stored, so this shows that the 30 coins were saved
        // although the subscriber threw.
        Assert.Equal(30, new Inventory("main_inventory", host.App.Preferences).GetItemCount("coins"));
    }
}
