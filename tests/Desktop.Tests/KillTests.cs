using Engine;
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
        game.Host.Advance(8);
        var (coins, undos, shuffles) = Items();

        KillPoints.Check(game.Host, Buy, options =>
        {
            using var next = new ServedGame(options: options).Start(ProjectScene.Recipe);
            next.Host.Advance(8);
            return Items();
        }, before: (coins, undos, shuffles), after: (coins + 400, undos + 5, shuffles + 3));

        void Buy()
        {
            App.Current.Scenes.Current!.Container.Get<TileShop>().StartPurchase("3");
            game.Host.Advance(3);
            game.Host.Click(App.Current.Scenes.Find("Dialog")!.Below<Button>().Single(button => button.Object.Name == "Buy").Object);
            game.Host.Advance(1.5);
        }
    }

    static (int Coins, int Undos, int Shuffles) Items()
    {
        var inventory = App.Current.Scenes.Current!.Container.Get<IInventory>();
        return (inventory.GetItemCount("coins"), inventory.GetItemCount("powerup_undo"), inventory.GetItemCount("powerup_shuffle"));
    }
}
