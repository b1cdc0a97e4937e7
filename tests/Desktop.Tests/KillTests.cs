/*
 * Buys a pack in a running game and lets KillPoints try the ways in which the program can die
 * meanwhile. For each of them a new game starts from the given options, waits until nothing is on
 * its way, and counts the items. The counts must equal those before the purchase or those after
 * it.
 */
using Engine;
using Halvark;
using Tiles;

namespace Desktop.Tests;

/// <summary>Killed at any write of game, server and store, the next start has all that was paid for, or nothing was paid.</summary>
public class KillTests
{
    [Fact]
    public void A_purchase_of_several_things()
    {
        using var game = new ServedGame();
        game.Host.App.Preferences.Set("tiles_last_level_won", 5);
        game.Host.App.Preferences.Set("TilesMapLastLevelUnlockShown", 6);
        game.Start(ProjectScene.Recipe);
        AdvanceWhile(game, () => !Get<TileInApps>().IsAvailable);
        var (coins, undos, shuffles) = Items();

        KillPoints.Check(game.Host, Buy, options =>
        {
            using var next = new ServedGame(options: options).Start(ProjectScene.Recipe);
            AdvanceWhile(next, () => IsAnythingOnItsWay(next));
            // Items asks App.Current, which by now is the game started last, so this counts what
            // next has and not what the killed one had.
            return Items();
        }, before: (coins, undos, shuffles), after: (coins + 400, undos + 5, shuffles + 3));

        void Buy()
        {
            Get<TileShop>().StartPurchase("3");
            AdvanceWhile(game, () => App.Current.Scenes.Find("Dialog") == null);
            game.Host.Click(App.Current.Scenes.Find("Dialog")!.Below<Button>().Single(button => button.Object.Name == "Buy").Object);
            AdvanceWhile(game, () => IsAnythingOnItsWay(game));
        }
    }

    /// <summary>Three seconds at least, and more on a busy machine.</summary>
    static void AdvanceWhile(ServedGame game, Func<bool> isWaiting)
    {
        // The first three seconds always pass, because work may not have begun when the condition
        // is first asked. After 40 it gives up without failing, and the checks that follow decide.
        for (var seconds = 0; seconds < 3 || (seconds < 40 && isWaiting()); seconds++) game.Host.Advance(1);
    }

    static bool IsAnythingOnItsWay(ServedGame game)
    {
        var store = Path.Combine(game.Host.App.Files.DataFolder, "store", "purchases.json");
        // A purchase travels from the store's file to the grants on the server and then to the
        // waiting rewards of the shop. An account that is not known yet counts as under way too,
        // since null does not match the pattern.
        return (File.Exists(store) && File.ReadAllText(store) != "[]")
            || game.Server.Accounts.ByToken(SDK.GameServer.Token()) is not { Grants.Count: 0 }
            || Get<ShopRewards>().HasRewards;
    }

    static (int Coins, int Undos, int Shuffles) Items() => (Count("coins"), Count("powerup_undo"), Count("powerup_shuffle"));

    static int Count(string item) => Get<IInventory>().GetItemCount(item);

    static T Get<T>() => App.Current.Scenes.Current!.Container.Get<T>();
}
