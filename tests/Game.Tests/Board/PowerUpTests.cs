/*
 * Checks undo, shuffle and magic match, the ways to pay for them, and the revive that combines
 * undos with a shuffle. A test builds a board from text, fills the Inventory, taps and calls Use,
 * whose result tells whether the use was accepted. Much of the effect comes later:
 * CompleteAnimations finishes what moves on the board, while Advance lets time pass for purchases
 * and revives. That is why several tests check the state both before and after that step.
 */
namespace Tiles.Tests;

public class PowerUpTests
{
    const string Undo = PowerUpConstants.PowerUpUndo;
    const string MagicMatch = PowerUpConstants.PowerUpMagicMatch;

    [Fact]
    public void Undo_takes_the_last_tile_back()
    {
        using var game = new PowerUpGame("ABCABC");
        game.Inventory[Undo] = 2;
        // Nothing has been tapped yet, so there is nothing to take back, and the refused use
        // leaves the stock at 2.
        Assert.False(game.Undo.Use());
        Assert.Equal(2, game.Undo.Count);

        game.Game.Tap("AB");
        Assert.True(game.Undo.Use());
        // The other power-ups stay blocked until the animation of the undo has ended.
        Assert.True(game.MagicMatch.IsBlocked);
        game.Game.CompleteAnimations();

        Assert.Equal("A", game.Game.Hand());
        Assert.False(game.MagicMatch.IsBlocked);
        // The first use logs two events, the count that is left and First_Undo. The second use
        // adds only its count, which makes three below.
        Assert.Equal([$"{Undo} 1", "First_Undo"], game.Events);
        Assert.Equal(1, game.Game.Game.PowerUpsUsed[Undo]);
        Assert.True(game.Undo.Use());
        Assert.Equal(3, game.Events.Count);
    }

    [Fact]
    public void Shuffle_deals_anew_while_the_tiles_are_turned_away()
    {
        using var game = new PowerUpGame("ABCDEFGH\nABCDEFGH\nABCDEFGH");
        game.Inventory[PowerUpConstants.PowerUpShuffle] = 1;
        var before = game.Game.Print();
        Assert.True(game.Shuffle.Use());
        // Use leaves the board as it was; the new deal comes while the animations are completed,
        // and until they end no tile accepts a tap.
        Assert.Equal(before, game.Game.Print());
        Assert.True(game.Game.Blocks.TileInputBlocks.AllTilesBlock.IsBlocked);
        game.Game.CompleteAnimations();

        Assert.NotEqual(before, game.Game.Print());
        // Sorted, both prints hold the same characters, so the shuffle has moved icons without
        // adding or losing any.
        Assert.Equal(before.Order(), game.Game.Print().Order());
        Assert.False(game.Game.Blocks.TileInputBlocks.AllTilesBlock.IsBlocked);
    }

    /// <summary>
    /// Each case gives the board, the taps and the hand that must remain. In the last one the hand
    /// holds A, A and B; the magic match fetches the third A, the set leaves and B stays.
    /// </summary>
    [Theory]
    // Two in the hand and one covered tile come first.
    [InlineData("AAABBB\n-\n..C", "AA", "")]
    // Three covered tiles go before a set that a tap would complete.
    [InlineData("AAABBB\n-\n...CC", "AA", "AA")]
    // Nothing covered: the set in reach.
    [InlineData("AAABC", "AAB", "B")]
    public void Magic_match_helps_where_taps_do_not(string text, string taps, string hand)
    {
        using var game = new PowerUpGame(text);
        game.Inventory[MagicMatch] = 1;
        game.Game.Tap(taps);
        var tiles = game.Game.Game.Board.TilesCount;
        Assert.True(game.MagicMatch.Use());
        game.Game.CompleteAnimations();
        Assert.Equal(hand, game.Game.Hand());
        // One tile leaves the board when the hand already holds two of the set, three when it
        // holds none.
        Assert.InRange(tiles - game.Game.Game.Board.TilesCount, 1, 3);
        Assert.False(game.MagicMatch.IsBlocked);
    }

    [Fact]
    public void Magic_match_passes_through_a_full_hand_without_a_loss()
    {
        using var game = new PowerUpGame("ABCDEFGGGH");
        game.Inventory[MagicMatch] = 1;
        // Six single tiles are one short of a full hand, so the three Gs have to pass through a
        // hand that is full on the way. The H stays on the board and keeps the game from being
        // won.
        game.Game.Tap("ABCDEF");
        var finished = new List<bool>();
        game.Game.GameEvents.GameFinished += finished.Add;
        Assert.True(game.MagicMatch.Use());
        game.Game.CompleteAnimations();
        Assert.Equal("ABCDEF", game.Game.Hand());
        // GameFinished is raised with true and then with false, so a listener must be ready to
        // take the end back.
        Assert.Equal([true, false], finished);
        Assert.Equal(GameStates.Incomplete, game.Game.Game.State);
    }

    [Theory]
    [InlineData("{}", true)]
    [InlineData("""{"disable_magic_match_cooldown":true}""", false)]
    public void Other_power_ups_wait_for_magic_match_unless_told_otherwise(string config, bool isBlocked)
    {
        using var game = new PowerUpGame("AAABBB", config);
        game.Inventory[MagicMatch] = 1;
        // The animations are left unfinished here, because the block in question exists only while
        // the magic match is under way.
        Assert.True(game.MagicMatch.Use());
        Assert.Equal(isBlocked, game.Undo.IsBlocked);
    }

    [Fact]
    public void Magic_match_begins_at_the_top()
    {
        using var game = new PowerUpGame("AAA\n-\n...\nBBB");
        game.Inventory[MagicMatch] = 1;
        Assert.True(game.MagicMatch.Use());
        // The tiles of the upper layer are gone as soon as Use returns, before any animation is
        // completed, and the set of the lower layer is untouched.
        Assert.Equal("AAA\n-\n.", game.Game.Print());
    }

    [Fact]
    public void Magic_match_needs_tiles_with_icons()
    {
        using var game = new PowerUpGame("*****", levelType: LevelType.Match4);
        Assert.False(game.MagicMatch.CanUse());
    }

    [Fact]
    public void Coins_buy_a_use_when_none_is_left()
    {
        using var game = new PowerUpGame("ABC");
        game.Inventory[InventoryItemIds.Coins] = 1000;
        game.Game.Tap("A");
        // With no undo in stock, Use takes the price and returns true at once, but the tile stays
        // in the hand until the coins have arrived, which the test brings about with SetResult.
        Assert.True(game.Undo.Use());
        Assert.Equal("A", game.Game.Hand());
        // The price is read from what is missing, so the test holds for any price that the
        // settings give.
        var price = 1000 - game.Inventory[InventoryItemIds.Coins];
        Assert.True(price > 0);

        game.Screen.Coins.SetResult();
        game.Advance(0.1);
        Assert.Equal("", game.Game.Hand());
        Assert.Equal(price, game.Game.Game.CurrencySpent);
        Assert.Equal(1, game.Game.Game.TransactionAnalyticsData[$"{Undo}_coins"]);
    }

    [Fact]
    public void Coins_come_back_when_the_use_has_become_impossible()
    {
        using var game = new PowerUpGame("AAABBB");
        game.Inventory[InventoryItemIds.Coins] = 1000;
        game.Game.Tap("A");
        game.Undo.Use();
        // These taps complete the set of As and empty the hand while the coins are still on their
        // way. The undo that was paid for finds nothing to take back, so the price is returned and
        // does not count as spent.
        game.Game.Tap("AA");
        game.Screen.Coins.SetResult();
        game.Advance(0.1);
        Assert.Equal(1000, game.Inventory[InventoryItemIds.Coins]);
        Assert.Equal(0, game.Game.Game.CurrencySpent);
        Assert.Empty(game.Events);
    }

    [Fact]
    public void Coins_are_not_spent_on_the_next_game()
    {
        using var game = new PowerUpGame("ABC");
        game.Inventory[InventoryItemIds.Coins] = 1000;
        game.Game.Tap("A");
        game.Undo.Use();
        var next = GameText.Read("ABC").Tap("B");
        // The model now holds another game while the coins of the first are under way. The undo
        // must not touch the B in the new hand, and the coins must come back.
        game.Game.GameModel.Game = next.Game;
        game.Screen.Coins.SetResult();
        game.Advance(0.1);
        Assert.Equal("B", next.Hand());
        Assert.Equal(1000, game.Inventory[InventoryItemIds.Coins]);
    }

    [Fact]
    public void Free_power_ups_take_nothing()
    {
        // There is no undo in stock and no coin to buy one, so it is the setting alone that lets
        // the use through.
        using var game = new PowerUpGame("ABC", """{"enable_free_power_ups":true}""");
        game.Game.Tap("A");
        Assert.True(game.Undo.Use());
        Assert.Equal(0, game.Undo.Count);
        Assert.Empty(game.Events);
    }

    [Fact]
    public void A_tutorial_allows_power_ups_when_it_comes_to_them_and_does_not_log_them()
    {
        using var game = new PowerUpGame("ABC");
        game.Inventory[Undo] = 1;
        game.Game.GameModel.TutorialSource = "Map";
        game.Game.Tap("A");
        // The stock is not the reason for the refusal: a tutorial source bars power-ups until the
        // tutorial has come to them. From then on a use takes from the stock as usual but leaves
        // no trace in the events or in PowerUpsUsed.
        Assert.False(game.Undo.Use());
        game.Game.GameModel.IsPowerUpTutorialActive = true;
        Assert.True(game.Undo.Use());
        Assert.Equal(0, game.Undo.Count);
        Assert.Empty(game.Events);
        Assert.Empty(game.Game.Game.PowerUpsUsed);
    }

    /// <summary>
    /// The last number is the size of the hand after up to three undos: seven tiles become four,
    /// and two become none.
    /// </summary>
    [Theory]
    [InlineData("ABCDEFGH", "ABCDEFG", 4)]
    [InlineData("ABCDEFGH", "AB", 0)]
    // The last tile fills the hand: after the undos there is a board to shuffle again.
    [InlineData("ABCDEFG", "ABCDEFG", 4)]
    public void A_revive_gives_three_tiles_back_and_shuffles(string text, string taps, int hand)
    {
        using var game = new PowerUpGame(text);
        game.Game.Tap(taps);
        game.Game.Game.ForceLoseGame();
        var shuffles = 0;
        game.Shuffle.Used += () => shuffles++;

        game.Reviver.UseRevivalPowerUps("Game_End_Lose_Options", isBoughtWithCoins: true);
        // Input stays closed from the call until the undos and the shuffle have run, for which one
        // second is enough.
        Assert.False(game.Game.Game.IsInputEnabled);
        game.Advance(1);

        Assert.Equal(hand, game.Game.Hand().Length);
        Assert.Equal(1, shuffles);
        Assert.True(game.Game.Game.IsInputEnabled);
        Assert.Equal(GameStates.Revived, game.Game.Game.State);
        // The three undos of a revive are logged as given and then as spent, even where the hand
        // had only two tiles to give back. The player's own stock ends where it was.
        Assert.Equal([$"{Undo} +3 3", $"{Undo} -3 0"], game.Events.Take(2));
    }

    [Fact]
    public void A_revive_from_the_screen_of_an_event_is_logged_by_the_event()
    {
        using var game = new PowerUpGame("ABC");
        var analytics = new EventAnalytics();
        var reviver = new Reviver(
            game.Game.GameModel, game.Game.GameEvents, game.PowerUps, Fake.Of<IPowerUpsAnalytics>(), new(game.Game.GameModel, null!), [analytics]);
        reviver.Initialize();
        // The screen name decides who logs the revive. This one equals the ConfirmationScreenName
        // of the event, so its analytics count it; the next one matches no event and goes to the
        // general log, which therefore holds a single entry.
        reviver.UseRevivalPowerUps("Golden_Tiles_Warning", isBoughtWithCoins: false);
        reviver.UseRevivalPowerUps("Game_End_Lose_Options", isBoughtWithCoins: false);
        Assert.Equal(1, analytics.Count);
        Assert.Single(game.Analytics, "Screen_Interaction revive_with_ads");
    }

    [Theory]
    // There is nothing to undo and nothing to shuffle.
    [InlineData("AAA", "")]
    // The second tile is gone when its turn comes.
    [InlineData("ABC", "AB")]
    public void A_revive_ends_even_when_its_steps_cannot_run(string text, string taps)
    {
        using var game = new PowerUpGame(text);
        game.Game.Tap(taps);
        game.Game.Game.ForceLoseGame();
        // Without taps the hand is empty already; clearing the board takes away what a shuffle
        // could work on.
        if (taps == "") game.Game.Game.Board.ClearTiles();
        game.Reviver.UseRevivalPowerUps("Game_End_Lose_Options", isBoughtWithCoins: false);
        // The tile vanishes after the revive has begun, so a later undo finds less than there was
        // at the start.
        game.Game.Game.Hand.RemoveLastTile();
        game.Advance(1);
        // A step that cannot run must not stop the ones after it, or the input would stay closed
        // for good.
        Assert.True(game.Game.Game.IsInputEnabled);
    }

    sealed class EventAnalytics : ILiveOpsEventAnalytics
    {
        public string ConfirmationScreenName => "Golden_Tiles_Warning";

        public int Count { get; private set; }

        public void LogConfirmationScreenInteraction(
            string screenName, int levelNumber, string? gameTypeFlow, bool isHardLevelVisuals, bool isBoughtWithCoins) => Count++;
    }
}
