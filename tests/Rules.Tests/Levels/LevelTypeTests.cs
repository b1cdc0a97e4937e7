/*
 * Checks the rules that differ between level types: match-four sets, goals and teleporting tiles,
 * and when a victory may be declared. Boards come from text, in which a star is a match-four tile
 * and a small letter a teleporting one. The change callback sets up the level's schemas before
 * play starts. Victory depends on the tiles taken and also on the number of tile views still
 * shown, which the game is told through HandleTileViewCountChanged.
 */
namespace Tiles.Tests;

public class LevelTypeTests
{
    [Fact]
    public void Teleporting_and_classic_tiles_of_one_icon_match()
    {
        // Nine is more than the three taps made here, so no teleport gets in the way.
        var game = GameText.Read("AaA\nBBB", LevelType.TeleportingTiles, change: WithTeleportsEvery(9));
        game.Tap("AaA");
        Assert.Equal("", game.Hand());
    }

    [Fact]
    public void Four_match_four_tiles_win_with_others_left()
    {
        var game = GameText.Read("****\nABC", LevelType.Match4);
        game.Tap("A***");
        // Three stars do not match; the set needs a fourth.
        Assert.Equal("A***", game.Hand());
        Assert.False(game.Blocks.PowerUpBlocks.IsAnyBlocked);
        game.Tap("*");
        Assert.Equal(GameStates.Victory, game.Game.State);
        // B and C are still on the board, but the game is over and the power-ups are blocked.
        Assert.True(game.Blocks.PowerUpBlocks.IsAnyBlocked);
    }

    [Fact]
    public void Play_goes_on_when_match_four_tiles_are_left()
    {
        var game = GameText.Read("****\n****", LevelType.Match4);
        game.Tap("****");
        Assert.True(game.Game.IsActive);
        // A set of four counts like a set of three.
        Assert.Equal(3 / 8f, game.Game.Progress);
        // The first set must leave no block behind, because a second set is still to be played.
        Assert.False(game.Blocks.PowerUpBlocks.IsAnyBlocked);
        Assert.All(game.Game.Board, tile => Assert.False(tile.IsInteractionBlocked));
        game.Tap("****");
        Assert.Equal(GameStates.Victory, game.Game.State);
    }

    [Fact]
    public void No_victory_while_tiles_can_still_be_seen()
    {
        var game = GameText.Read("AAA");
        // The list is copied first, since each move changes which tiles can be selected. Moving
        // the tiles directly leaves the animations open.
        foreach (var tile in game.SelectableTiles.ToList()) game.Game.MoveToHand(tile, ignoreTilesAbove: false, clickedByPlayer: true, moveImmediate: false);
        Assert.True(game.Game.IsFinished);
        // Reports one view of each type as still visible, which must hold the victory back.
        game.Game.HandleTileViewCountChanged(TileType.AllTypes.ToDictionary(type => type, _ => 1));
        Assert.True(game.Game.IsActive);
        game.CompleteAnimations();
        Assert.Equal(GameStates.Victory, game.Game.State);
    }

    [Fact]
    public void No_victory_before_the_views_are_made()
    {
        var game = GameText.Read("****\nAAA", LevelType.Match4);
        // A count of zero looks like a cleared board, but the tiles are still there and the game
        // must go on.
        game.Game.HandleTileViewCountChanged(TileType.AllTypes.ToDictionary(type => type, _ => 0));
        Assert.True(game.Game.IsActive);
    }

    [Fact]
    public void Reaching_all_goals_wins_with_tiles_left()
    {
        // The one icon of the deal gets the goal; 12 tiles at half weight make 9 of them.
        var game = GameText.Read("AAAAAA\nAAAAAA", LevelType.Goals, change: level => level.GoalsSchema = new(0.5f, [1]));
        var goal = Assert.Single(game.Game.GameModeStates.Goals!.EnumerateGoals());
        Assert.Equal((0, 9), (goal.TileIcon, goal.InitialTilesCount));
        game.Tap("AAAAAA");
        // Six of the nine tiles are gone; three more reach the goal and leave three of the twelve
        // on the board.
        Assert.Equal(3, goal.TilesCount);
        game.Tap("AAA");
        Assert.Equal(GameStates.Victory, game.Game.State);
        Assert.Equal(3, game.Game.Board.TilesCount);
    }

    [Fact]
    public void Goals_are_made_of_different_icons_in_whole_matches()
    {
        var layout = new LevelLayout { TileIcons = [.. Enumerable.Range(0, 5).Select(icon => new TileIcon(icon, 12))] };
        var factory = new GoalsFactoryFromLevel(new NoGame(), [], new(1));
        var goals = factory.Create(new() { Type = LevelType.Goals }, layout)!.GetGoalsList();
        Assert.Equal([6, 9, 12], goals.Select(goal => goal.TilesCount));
        Assert.Equal(3, goals.DistinctBy(goal => goal.TileIcon).Count());
        // Making goals must not use up the icons of the layout.
        Assert.Equal(5, layout.TileIcons.Count);
        // A level of another type gets no goals.
        Assert.Null(factory.Create(new(), layout));
        // Even where no tile is to be a goal there is one to reach.
        Assert.Equal([3], factory.Create(new() { Type = LevelType.Goals, GoalsSchema = new(0, [1]) }, layout)!.GetGoalsList().Select(goal => goal.TilesCount));
    }

    [Fact]
    public void Teleporting_tiles_move_on_to_the_next_cell()
    {
        var game = GameText.Read("aAb\nBBcC", LevelType.TeleportingTiles, change: WithTeleportsEvery(2));
        // The first of the two taps needed for a teleport.
        game.Tap("A");
        // Only what the player taps counts.
        game.Game.MoveToHand(game.Game.Board[new(3, 1, 0, 0)]!, ignoreTilesAbove: false, clickedByPlayer: false, moveImmediate: false);
        Assert.Equal("a.b\nBBc", game.Print());
        game.Tap("B");
        // The second tap moves each teleporting tile to the next cell in the order, and the last
        // goes round to the first: a takes the cell of b, b that of c, and c that of a.
        Assert.Equal("c.a\n.Bb", game.Print());
    }

    [Fact]
    public void No_teleporting_tile_stays_in_random_mode()
    {
        var game = GameText.Read("abc\nAAA\n-\nB", LevelType.TeleportingTiles, change: level =>
        {
            WithTeleportsEvery(1)(level);
            level.TeleportingTilesSchema = new(1, TeleportingTilesSchema.RandomModeName);
        });
        // The positions are saved before the tap, because the tiles themselves are moved.
        var before = game.Game.Board.Where(tile => tile.TileType == TileType.Teleporting).ToDictionary(tile => tile, tile => tile.Position);
        game.Tap("A");
        // Each tile must get another cell, so a plain random shuffle, which can leave one in
        // place, would not do.
        Assert.All(before, entry => Assert.NotEqual(entry.Value, entry.Key.Position));
        // Covers follow the cells, not the tiles.
        Assert.True(game.Game.Board[new(0, 0, 0, 0)]!.HasTilesAbove);
        // B covers the first cell and not the third, whichever tiles have landed there.
        Assert.False(game.Game.Board[new(2, 0, 0, 0)]!.HasTilesAbove);
    }

    [Fact]
    public void A_level_without_an_order_never_teleports()
    {
        // A teleport is due after one tap, but no order of cells is set, so the tiles stay. The
        // print ends after b, since the third column is empty now.
        var game = GameText.Read("abA", LevelType.TeleportingTiles, change: level => level.TeleportingTilesSchema = new(1, "next"));
        game.Tap("A");
        Assert.Equal("ab", game.Print());
    }

    /// <summary>
    /// Gives back an action to run on the level before the game is made. The order of cells is read
    /// from the level itself, layer by layer, so the teleporting tiles must already be in place.
    /// </summary>
    static Action<Level> WithTeleportsEvery(int taps) => level =>
    {
        level.TeleportingTilesSchema = new(taps, TeleportingTilesSchema.NextModeName);
        level.CustomDataTeleportingTiles = new()
        {
            PositionsOrder = [.. level.Layers.SelectMany(layer => layer.Cells).Where(cell => cell.TileType == TileType.Teleporting).Select(cell => cell.Position)],
        };
    };
}
