/*
 * Checks the power-up buttons of a running level: what their badge shows, how they look, when they
 * draw attention and what a press costs. Each test starts its own game and opens a level, then
 * changes the inventory or presses buttons and advances the game's time before it looks at the
 * result. The tests build on a stock of two of each power-up they count.
 */
using Engine;

namespace Tiles.Tests;

public class PowerUpViewTests
{
    [Fact]
    public void Buttons_of_power_ups_tell_how_the_next_one_is_had()
    {
        using var game = new RunningGame((_, number) => number == 40);
        game.OpenLevel();
        var inventory = game.Get<IInventory>();
        var undo = game.Find<PowerUpView>();
        var badge = undo.Object.Below<PowerupStatusBadge>().Single();
        Assert.Equal("2", Shown());

        // The coins come first, so that the button has a price to show as soon as the last undo is
        // gone.
        inventory.Add(InventoryItemIds.Coins, 1000);
        inventory.Remove(PowerUpConstants.PowerUpUndo, 2);
        Assert.Equal(("price", true), (Shown(), IsOn()));

        // With neither undos nor coins the button must still be usable.
        inventory.Remove(InventoryItemIds.Coins, inventory.GetItemCount(InventoryItemIds.Coins));
        // A video pays for it.
        Assert.Equal(("other", true), (Shown(), IsOn()));

        inventory.Add(PowerUpConstants.PowerUpUndo, 1);
        Assert.Equal(("1", true), (Shown(), IsOn()));

        bool IsOn() => undo.Object.Get<PowerUpButton>()!.Interactable;

        // A visible price tag counts before any label. "other" means that neither a price nor a
        // text is shown.
        string Shown() => badge.PriceTag.Active ? "price" : badge.Object.Below<Label>().FirstOrDefault(label => label.Object.IsShown)?.Text ?? "other";
    }

    [Fact]
    public void A_button_that_was_hidden_comes_back_in_its_colours()
    {
        using var game = new RunningGame((_, number) => number == 40);
        game.OpenLevel();
        var undo = game.Find<PowerUpView>();
        undo.IsVisible = false;
        game.Advance(0.5);
        undo.IsVisible = true;
        // A single short frame, so colours that only fade back in later would fail the test.
        game.Frame(0.02);
        Assert.Equal(ButtonStyle.Paper.Ground, undo.Object.Get<ButtonLook>()!.Ground.Sprite);
    }

    [Fact]
    public void A_power_up_offers_itself_to_a_player_who_sees_no_move()
    {
        using var game = new RunningGame((_, number) => number == 40);
        game.OpenLevel();
        // Goes second by second and stops at the first offer, because the offer is over within
        // three seconds and one long step could miss it. The configured duration is the limit.
        for (var seconds = 0; seconds < TileGameConfig.PowerUpCtaConfig.Shuffle.NoInputDuration && !Offered().Any(); seconds++) game.Advance(1);
        Assert.Equal([PowerUpConstants.PowerUpShuffle], Offered());
        game.Advance(3);
        Assert.Empty(Offered());

        IEnumerable<string> Offered() =>
            game.FindAll<PowerUpView>().Where(view => view.Object.Get<Animator>()!.Bool("IsAttractingAttention")).Select(view => view.Type);
    }

    [Fact]
    public void Where_no_power_up_can_be_used_the_player_can_read_so()
    {
        using var game = ScrapbookGame.Start();
        // Set before the level is opened, so its buttons are made under this rule.
        TileGameConfig.DailyChallengeConfig.PowerUpsDisabled = true;
        game.Get<INavigationHelper>().ShowDailyChallengesScreen(-1).Forget();
        game.Advance(6);
        game.OpenLevel();
        Assert.DoesNotContain(game.FindAll<PowerUpButton>(), button => button.Interactable);

        var text = game.FindAll<LocalisedLabel>().Single(label => label.Term == "power_up/not_available").Object;
        var (middle, picture) = (game.Host.MiddleOf(text), game.Host.Draw());
        // Reads the green of 120 pixels in one row through the middle of the text, from 60 to the
        // left to 59 to the right. Letters that stand out from their ground give both bright and
        // dark ones, while hidden or pale text gives nearly equal values.
        var brightness = Enumerable.Range(-60, 120).Select(x => picture[(int)middle.X + x, (int)middle.Y].G).ToList();
        Assert.True(brightness.Max() - brightness.Min() > 0.5f);
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(0, 1000)]
    public void Without_a_tile_in_the_hand_the_undo_button_shakes(int undos, int coins)
    {
        using var game = new RunningGame((_, number) => number == 40);
        game.OpenLevel();
        var inventory = game.Get<IInventory>();
        // Leaves as many undos as the case asks for: 2 - 2 removes none, 2 - 0 removes both. The
        // second case has coins instead, so a purchase would be possible.
        inventory.Remove(PowerUpConstants.PowerUpUndo, 2 - undos);
        inventory.Add(InventoryItemIds.Coins, coins);
        var undo = game.Find<PowerUpView>().Object;
        var body = undo.Get<PowerUpLook>()!.Body;
        var place = body.WorldPosition;

        game.Click(undo);
        // Looked at right after the click, while the shake is under way. Half a second later the
        // body must be exactly where it was.
        Assert.NotEqual(place.X, body.WorldPosition.X);
        game.Advance(0.5);
        Assert.Equal(place, body.WorldPosition);
        Assert.Equal(undos, inventory.GetItemCount(PowerUpConstants.PowerUpUndo));
    }

    [Fact]
    public void Two_quick_clicks_pay_for_one_power_up()
    {
        using var game = new RunningGame((_, number) => number == 40);
        game.OpenLevel();
        var inventory = game.Get<IInventory>();
        // With none in stock, a click has to pay with coins.
        inventory.Remove(PowerUpConstants.PowerUpShuffle, inventory.GetItemCount(PowerUpConstants.PowerUpShuffle));
        inventory.Add(InventoryItemIds.Coins, 1000);
        // Read after the coins are added, since the player may have had some before.
        var coins = inventory.GetItemCount(InventoryItemIds.Coins);
        var button = game.FindAll<PowerUpButton>().Single(button => button.PowerUpType == PowerUpConstants.PowerUpShuffle).Object;

        game.Click(button);
        game.Advance(0.2);
        // Comes 0.2 s after the first, before the first shuffle has had its three seconds to
        // finish.
        game.Click(button);
        game.Advance(3);

        Assert.Equal(coins - game.Get<CoinsHelper>().GetPrice(PowerUpConstants.PowerUpShuffle), inventory.GetItemCount(InventoryItemIds.Coins));
        // A second click that was turned down must not leave the tiles blocked.
        Assert.False(game.Get<Blocks>().TileInputBlocks.AllTilesBlock.IsBlocked);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void Of_two_power_ups_the_first_pressed_is_used_unless_a_tile_was_tapped(bool tapsTile, int left)
    {
        using var game = new RunningGame((_, number) => number == 40);
        game.OpenLevel();
        var inventory = game.Get<IInventory>();
        var pointer = new PointerEvent(0, default, default, default, 0, null);
        // Reversed, so that the order of pressing is not the order in the tree.
        IPressable[] buttons = [.. game.TopScreen.Object.Below<PowerUpButton>().Where(button => button.PowerUpType != PowerUpConstants.PowerUpUndo).Reverse()];

        // Both are held down before either is let go, as with two fingers.
        foreach (var button in buttons) button.PointerDown(pointer);
        // The tile moves between press and release. Then neither power-up may be used, and both
        // stocks stay at 2.
        if (tapsTile)
        {
            var model = game.Get<IGameModel>().Game!;
            model.MoveToHand(model.Board.First(tile => tile.IsSelectable), ignoreTilesAbove: false, clickedByPlayer: true, moveImmediate: false);
        }

        foreach (var button in buttons)
        {
            button.PointerUp(pointer);
            button.PointerClick(pointer);
        }

        game.Advance(2);
        Assert.Equal((left, 2), (inventory.GetItemCount(PowerUpConstants.PowerUpShuffle), inventory.GetItemCount(PowerUpConstants.PowerUpMagicMatch)));
    }
}
