/*
 * Plays small boards written as text and checks the rules of a running game: matches, covered
 * tiles, losses, revival, blocks and forced endings. GameText.Read builds the game from letters,
 * Tap takes tiles by letter or by reference, and Hand prints the icons held. A tile is in the hand
 * at once, but the loss is settled when its animation is complete, so tests that move tiles
 * directly call CompleteAnimations themselves. Each test builds its own game.
 */
namespace Tiles.Tests;

public class GameTests
{
    /// <summary>
    /// Seven different letters fill the hand without a match. The second G stays on the board, so
    /// the game is not won by emptying it.
    /// </summary>
    const string SevenIcons = "ABCDEFGG";

    [Fact]
    public void Three_equal_tiles_match_and_an_empty_board_wins()
    {
        var game = GameText.Read("ABA\nBAB");
        var results = new List<GameCompletionResult>();
        game.GameEvents.GameFinishedCompletely += results.Add;

        game.Tap("ABA");
        // The hand keeps the order of the taps and does not sort by icon.
        Assert.Equal("ABA", game.Hand());
        game.Tap("A");
        Assert.Equal("B", game.Hand());
        // Three of the six tiles are matched, which makes one half; the B in the hand does not
        // count yet.
        Assert.Equal(0.5f, game.Game.Progress);
        game.Tap("BB");

        Assert.Equal(GameStates.Victory, game.Game.State);
        Assert.Equal([GameCompletionResult.Victory], results);
        Assert.Equal(6, game.Game.MovesCount);
    }

    [Fact]
    public void A_covered_tile_stays_where_it_is()
    {
        // A line with a dash starts the next layer, so B lies over the first cell of the layer
        // below.
        var game = GameText.Read("AAA\nAAA\n-\nB");
        var covered = game.Game.Board[new(0, 0, 0, 0)]!;
        game.Tap(covered);
        Assert.True(covered.IsOnBoard);
        game.Game.MoveToHand(covered, ignoreTilesAbove: true, clickedByPlayer: false, moveImmediate: false);
        Assert.Equal("A", game.Hand());
        // A move that is not the player's neither counts as a move nor starts the time to the
        // first tap, which stays at -1.
        Assert.Equal((0, -1), (game.Game.MovesCount, game.Game.TimeToTap));
    }

    [Fact]
    public void A_tile_in_the_hand_is_not_taken_a_second_time()
    {
        var game = GameText.Read("AABA");
        game.Tap("A");
        game.Tap(game.Game.Hand.Tiles[0]);
        // The second tap changes nothing: three tiles stay on the board and one move is counted.
        Assert.Equal(("A", 3, 1), (game.Hand(), game.Game.Board.TilesCount, game.Game.MovesCount));
    }

    [Theory]
    [InlineData(true, GameStates.LossRevivable)]
    // What the player did not do cannot lose the game.
    [InlineData(false, GameStates.Incomplete)]
    public void The_seventh_tile_loses_when_its_view_arrives(bool clickedByPlayer, GameStates expected)
    {
        var game = GameText.Read(SevenIcons);
        game.Tap("ABCDEF");
        var finished = new List<bool>();
        game.GameEvents.GameFinished += finished.Add;
        var last = game.SelectableTiles.First();

        game.Game.MoveToHand(last, false, clickedByPlayer, false);
        // GameFinished is raised while the tile is still on its way, in both cases. State follows
        // after the animations, and there the two cases part.
        Assert.Equal([true], finished);
        Assert.Equal(GameStates.Incomplete, game.Game.State);
        game.CompleteAnimations();
        Assert.Equal(expected, game.Game.State);
    }

    [Fact]
    public void A_revived_game_is_lost_for_good_the_second_time()
    {
        var game = GameText.Read(SevenIcons);
        game.Tap("ABCDEFG");
        game.Game.ReviveGame();
        // Reviving does not empty the hand. The test puts the seventh tile back on the board
        // itself, or the hand would still be full.
        game.Game.Board.AddTile(game.Game.Hand.RemoveLastTile()!);
        game.CompleteAnimations();

        game.Tap("G");
        // Between ReviveGame and CompleteRevive a tap has no effect.
        Assert.Equal("ABCDEF", game.Hand());
        game.Game.CompleteRevive();
        Assert.False(game.Game.IsFinished);
        game.Tap("G");
        Assert.Equal(GameStates.Loss, game.Game.State);
    }

    [Fact]
    public void Blocked_tiles_do_not_hear_taps()
    {
        var game = GameText.Read("AAA");
        var tile = game.SelectableTiles.First();
        var blocks = game.Blocks.TileInputBlocks;
        // Each block is lifted before the next is set, which shows that either one is enough to
        // stop the tap.
        foreach (var block in (CommonBlock[])[blocks.AllTilesBlock, blocks.GetTileTypeBlock(TileType.ClassicTile)!])
        {
            block.Block("test");
            game.Tap(tile);
            Assert.True(tile.IsOnBoard);
            block.Unblock("test");
        }
        game.Tap(tile);
        Assert.Equal("A", game.Hand());
    }

    [Fact]
    public void A_pressed_tile_blocks_all_others()
    {
        var game = GameText.Read("ABCD");
        // One tile goes to the hand first, so that the list of others covers both the board and
        // the hand.
        game.Tap("A");
        var pressed = game.SelectableTiles.First();
        var others = game.Game.Board.Where(tile => tile != pressed).Concat(game.Game.Hand.Tiles).ToList();
        // This tile has a reason of its own, which must outlast the release of the pressed tile.
        others[0].Block("other");

        game.Game.HandleTilePointerDown(pressed);
        Assert.False(pressed.IsInteractionBlocked);
        Assert.All(others, tile => Assert.True(tile.IsInteractionBlocked));
        Assert.True(game.Blocks.PowerUpBlocks.IsAnyBlocked);

        game.Game.HandleTilePointerUp(pressed);
        Assert.Equal([others[0]], others.Where(tile => tile.IsInteractionBlocked));
        Assert.False(game.Blocks.PowerUpBlocks.IsAnyBlocked);
    }

    [Fact]
    public void All_tiles_but_one_can_be_darkened()
    {
        var game = GameText.Read("ABC");
        var shown = game.SelectableTiles.First();
        // The second argument is the tile left out.
        game.Game.SetTilesDarkenedBoard(true, shown);
        Assert.Equal([shown], game.Game.Board.Where(tile => !tile.IsDarkened));
    }

    [Fact]
    public void Live_ops_values_add_up_while_the_game_goes_on()
    {
        var game = GameText.Read("AAA");
        // The flag chooses between adding and replacing: "sum" goes 2, 5, ignores the 9 that comes
        // after the loss, and ends at 6 after the revival, while "last" keeps the 3.
        game.AppEvents.InvokeLiveOpDataChange(new("sum", 2, false));
        game.AppEvents.InvokeLiveOpDataChange(new("sum", 3, false));
        game.AppEvents.InvokeLiveOpDataChange(new("last", 2, true));
        game.AppEvents.InvokeLiveOpDataChange(new("last", 3, true));
        game.Game.ForceLoseGame();
        game.AppEvents.InvokeLiveOpDataChange(new("sum", 9, false));
        game.Game.ReviveGame();
        game.AppEvents.InvokeLiveOpDataChange(new("sum", 1, false));

        Assert.Equal(6, game.Game.LiveOpsAnalyticsData["sum"]);
        Assert.Equal(3, game.Game.LiveOpsAnalyticsData["last"]);
    }

    [Fact]
    public void A_game_can_be_ended_by_force_only_while_it_goes_on()
    {
        var game = GameText.Read("AAA");
        game.Game.ForceLoseGame();
        // The game is already lost, so the forced win is ignored.
        game.Game.ForceWinGame();
        Assert.Equal(GameStates.LossRevivable, game.Game.State);
        game.Game.ReviveGame();
        // The one revival is used up, so this loss is final.
        game.Game.ForceLoseGame();
        Assert.Equal(GameStates.Loss, game.Game.State);
    }
}
