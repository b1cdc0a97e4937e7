/*
 * Follows boosters from the popup in which they are chosen, through buying more of them, to their
 * work on the dealt board. OpenPopup brings a game at level 8 to that popup with the boosters
 * unlocked, and most tests go on from there by clicking and letting time pass. The inventory is
 * set directly to create the cases of having none or having just enough coins. Storm and transform
 * share the board and its input block, so their order and the lifting of that block are checked as
 * well.
 */
using System.Text.RegularExpressions;
using Engine;
using Halvark.UI;

namespace Tiles.Tests;

/// <summary>Boosters from their popup before the deal to the storm after it.</summary>
public class BoosterPopupTests
{
    const string Transform = BoosterConstants.BoosterTransform;
    const string Destruction = BoosterConstants.BoosterDestruction;

    [Fact]
    public void Boosters_to_come_are_shown_before_the_lesson_of_a_level()
    {
        // At level 2 boosters are not open yet, so the popup only announces them, and the lesson
        // for undo has to wait behind it.
        using var game = RunningGame.ForNewPlayer(2);
        game.Click(game.Find<ButtonVisuals>().Object);
        game.Advance(6);
        Assert.IsType<PopupSelectBooster>(game.TopScreen);
        Assert.Contains(game.TopScreen.Object.Below<Label>(), label => label.Text == "Boosters open soon");
        game.Click("Play");
        game.Advance(3);
        Assert.IsType<PowerUpUnlockScreen>(game.TopScreen);
    }

    [Fact]
    public void The_popup_tells_what_the_booster_does_that_opened_or_was_chosen_last()
    {
        using var game = OpenPopup();
        Assert.Equal(["Choose your boosters", "Storm: Strikes whole sets off the board."], Lines());
        game.Click(Transform);
        Assert.Equal(["Choose your boosters", "Transform: Turns tiles into a matching set."], Lines());

        // It is one that can be chosen.
        var inventory = game.Get<IInventory>();
        // Without a storm left the popup must fall back to a booster that the player has, although
        // storm was the one described at first.
        inventory.Remove(Destruction, inventory.GetItemCount(Destruction));
        OpenAgain();
        Assert.Equal(["Choose your boosters", "Transform: Turns tiles into a matching set."], Lines());

        // Whoever has none is not asked to choose, until one is bought.
        inventory.Remove(Transform, inventory.GetItemCount(Transform));
        inventory.Add(InventoryItemIds.Coins, 100);
        OpenAgain();
        // With none owned, the heading names the booster and no longer asks for a choice, and the
        // description drops the name in front.
        Assert.Equal(["Storm", "Strikes whole sets off the board."], Lines());
        game.Click(Destruction);
        game.Click("Buy");
        game.Advance(3);
        // The purchase makes one available, so the popup asks for a choice again and describes the
        // booster just bought.
        Assert.Equal(["Choose your boosters", "Storm: Strikes whole sets off the board."], Lines());

        // Replays the level, which puts up a new popup that reads the inventory as it is now; the
        // open one would not show what the start text becomes.
        void OpenAgain()
        {
            game.Get<GameProcess>().ReplayGame("Settings", "");
            game.Advance(5);
        }

        // Markup is stripped so that only the visible words are compared. The pattern is lazy and
        // stops at the nearest closing bracket: "<b>Storm</b>: x" becomes "Storm: x" and is not
        // swallowed as one long tag.
        string[] Lines() => [.. game.TopScreen.Object.Below<Label>().Where(label => label.Object.Name is "Heading" or "Description").Select(label => Regex.Replace(label.Text, "<.+?>", ""))];
    }

    [Fact]
    public void The_choice_waits_until_nothing_lies_over_the_game()
    {
        using var game = new RunningGame((_, level) => level == 7);
        game.Click(game.Find<ButtonVisuals>().Object);
        while (game.Screens.Stack is not [GameScreen]) game.Frame(0.02);
        // Pushed as soon as the game screen stands alone, before the choice of boosters has come
        // up.
        var popup = game.Screens.Push<ShopErrorPopup, SimplePopupIntent>(new ShopErrorPopupIntent());
        game.Advance(4);
        Assert.Equal(popup, game.TopScreen);
        popup.Close();
        game.Advance(1);
        Assert.IsType<PopupSelectBooster>(game.TopScreen);
    }

    [Fact]
    public void Chosen_boosters_act_after_the_deal_and_struck_tiles_are_gone_once_they_have_fallen()
    {
        using var game = OpenPopup();
        game.Click(Transform);
        game.Click(Destruction);
        var played = game.Get<IGameModel>().Game!;
        var struck = new List<Tile>();
        var before = played.Board.TilesCount;
        game.Click("Play");
        // The struck state lasts only until the tiles have fallen, so it is looked for in small
        // steps. The loop ends at the first sighting or after six seconds, when the count below
        // fails.
        for (var seconds = 0.0; seconds < 6 && struck.Count == 0; seconds += 0.05)
        {
            game.Advance(0.05);
            struck = [.. game.FindAll<BaseTileView>().Select(view => view.Tile!).Where(tile => tile?.State == TileStates.SelectedToDestroy)];
        }

        Assert.Equal(12, struck.Count);
        // The storm goes first: none of the pictures that it strikes has been transformed.
        Assert.All(struck, tile => Assert.True(tile.TileIcon >= 0));
        game.Advance(10);
        Assert.All(struck, tile => Assert.Equal(TileStates.Destroyed, tile.State));
        // Transforming changes pictures but removes nothing, so the board shrinks by the twelve
        // struck tiles alone.
        Assert.Equal(before - 12, played.Board.TilesCount);
        Assert.Contains(played.Board, tile => tile.TileIcon == TileTransformBoosterIconData.Id);
        Assert.False(game.Get<Blocks>().TileInputBlocks.AllTilesBlock.IsBlocked);
        // The level must still be winnable after both boosters have changed the board.
        game.WinLevel();
    }

    [Fact]
    public void A_pack_is_bought_for_coins_and_chosen_at_once()
    {
        using var game = OpenPopup();
        var inventory = game.Get<IInventory>();
        inventory.Remove(Destruction, inventory.GetItemCount(Destruction));
        // Brings the balance to exactly 31, whatever the player had: with 10 coins, 21 are added.
        inventory.Add(InventoryItemIds.Coins, 31 - inventory.GetItemCount(InventoryItemIds.Coins));
        game.Click(Destruction);
        // Taken away after the shop has opened, so the click itself has to notice that 29 coins
        // are too few for a pack that costs 30. The two returned later make 31, and 1 remains
        // after the purchase.
        inventory.Remove(InventoryItemIds.Coins, 2);
        game.Click("Buy");
        game.Advance(3);
        Assert.IsType<PopupBoosterShop>(game.TopScreen);
        Assert.Equal((29, 0), (inventory.GetItemCount(InventoryItemIds.Coins), inventory.GetItemCount(Destruction)));

        inventory.Add(InventoryItemIds.Coins, 2);
        game.Click("Buy");
        game.Advance(3);
        Assert.IsType<PopupSelectBooster>(game.TopScreen);
        Assert.Equal((1, 3), (inventory.GetItemCount(InventoryItemIds.Coins), inventory.GetItemCount(Destruction)));
        Assert.True(game.FindAll<BoosterButtonView>().Single(view => view.Booster.Type == Destruction).IsSelected);
    }

    [Fact]
    public void Whoever_leaves_while_the_coin_flies_has_the_pack()
    {
        using var game = OpenPopup();
        var inventory = game.Get<IInventory>();
        inventory.Remove(Destruction, inventory.GetItemCount(Destruction));
        inventory.Add(InventoryItemIds.Coins, 100);
        game.Click(Destruction);
        game.Click(game.TopScreen.Object.Below<Halvark.UI.HalvarkButton>().Single(button => button.Object.Name == "Buy").Object);
        // Escape follows the purchase with no Advance between, while the coin is still on its way.
        // The pack must not depend on that animation reaching its end.
        game.Press(Key.Escape);
        game.Advance(3);
        Assert.IsType<PopupSelectBooster>(game.TopScreen);
        Assert.Equal(3, inventory.GetItemCount(Destruction));
    }

    [Theory]
    [InlineData("shop", true)]
    [InlineData("ads", false)]
    public void More_of_a_booster_is_offered_where_the_shop_is(string outOfBalanceFlow, bool isOffered)
    {
        // The doubled dollar sign makes only doubled braces a placeholder, so the single braces
        // stay part of the JSON.
        using var game = OpenPopup($$"""{ "shop": { "enabled": true, "out_of_balance_flow": "{{outOfBalanceFlow}}" } }""");
        var inventory = game.Get<IInventory>();
        inventory.Add(InventoryItemIds.Coins, 100);
        inventory.Remove(Destruction, inventory.GetItemCount(Destruction));
        game.Click(game.FindAll<BoosterButtonView>().Single(view => view.Booster.Type == Destruction).Object);
        game.Advance(1);
        Assert.Equal(isOffered, game.TopScreen is PopupBoosterShop);
    }

    [Fact]
    public void A_popup_that_closes_under_the_finger_leaves_the_buttons_free()
    {
        using var game = OpenPopup();
        // A press without a release: the popup closes while the button still counts as held. A
        // hold that outlived the popup would keep the click in the next one from choosing.
        game.Find<BoosterButton>().PointerDown(new(0, default, default, default, 0, null));
        game.Click("Close");
        game.Advance(3);
        game.Get<GameProcess>().ReplayGame("Settings", "");
        game.Advance(5);
        game.Click(Destruction);
        Assert.True(game.FindAll<BoosterButtonView>().Single(view => view.Booster.Type == Destruction).IsSelected);
    }

    [Fact]
    public void What_follows_a_storm_waits_until_its_last_tile_has_fallen()
    {
        using var game = OpenPopup();
        game.Click(Destruction);
        game.Click("Play");
        // The storm needs this time to put up its block. If the block were not there yet, the loop
        // below would end at once and the check would prove nothing.
        game.Advance(1);
        while (game.Get<Blocks>().TileInputBlocks.AllTilesBlock.IsBlocked) game.Advance(0.05);
        Assert.DoesNotContain(game.FindAll<BaseTileView>(), view => view.Tile?.State == TileStates.SelectedToDestroy);
    }

    [Fact]
    public void Whoever_leaves_in_the_middle_of_a_storm_can_go_on_playing()
    {
        using var game = OpenPopup();
        game.Click(Destruction);
        game.Click("Play");
        // Falls into the middle of the storm, which the next check confirms; other timing of the
        // deal or the storm would call for another value.
        game.Advance(2.4);
        Assert.True(game.Get<Blocks>().TileInputBlocks.AllTilesBlock.IsBlocked);
        game.Get<GameProcess>().ExitGame("Settings").Forget();
        game.Advance(5);
        game.OpenLevel();
        game.Click(game.FindAll<BaseTileView>().First(view => view.Tile is { IsSelectable: true }).Object);
        // One tile in the hand shows that the tap got through, so the block of the storm that was
        // left is gone.
        Assert.Single(game.Get<IGameModel>().Game!.Hand.Tiles);
    }

    /// <summary>
    /// The caller owns the returned game and has to dispose it. Optional settings are JSON for the
    /// remote configuration.
    /// </summary>
    static RunningGame OpenPopup(string? settings = null)
    {
        var game = new RunningGame((_, number) => number == 8);
        // Handed in before the level opens, so that the popup is built with these values.
        if (settings != null) Halvark.SDK.RemoteConfig.NewValuesFetched(Newtonsoft.Json.Linq.JObject.Parse(settings));
        game.OpenLevel();
        // Unlocked by hand, since the level was reached without playing the ones before. The
        // replay that follows is needed because the level had already been opened without them.
        foreach (var unlocker in game.Get<BoostersUnlockerProvider>().AllUnlockers) unlocker.TryToUnlockBasedOnLevel(8);
        game.Get<GameProcess>().ReplayGame("Settings", "");
        game.Advance(5);
        Assert.IsType<PopupSelectBooster>(game.TopScreen);
        return game;
    }
}
