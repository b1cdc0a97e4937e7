/*
 * Checks the two boosters that change a board before play: destruction removes whole triplets, and
 * transform gives several icons one shared icon. Most tests build a small board from text, where
 * letters are icons and a dash separates layers, together with JSON settings; they put boosters
 * into the inventory and use them. Others run the applier, which uses boosters in turn and blocks
 * the tiles meanwhile. The last one covers how a tile's changed icon is held back until the
 * animation is ready.
 */
using Halvark.UI;

namespace Tiles.Tests;

public class BoosterTests
{
    const string Transform = BoosterConstants.BoosterTransform;
    const string Destruction = BoosterConstants.BoosterDestruction;

    /// <summary>
    /// Left over are the tiles minus three for each triplet taken: 15 - 2 * 3 = 9, and with the
    /// limit of four 15 - 12 = 3. Seven equal tiles hold two triplets, so one tile stays. The *
    /// tiles are not touched.
    /// </summary>
    [Theory]
    [InlineData("AAABBBCCCDDDEEE", 2, 9)]
    // Four triplets at most, and one at least.
    [InlineData("AAABBBCCCDDDEEE", 6, 3)]
    [InlineData("AAABBB", 0, 3)]
    // The board has no third triplet.
    [InlineData("AAAAAAA", 3, 1)]
    [InlineData("AAA***", 4, 3)]
    public void Destruction_removes_triplets(string text, int triplets, int left)
    {
        using var game = new PowerUpGame(text, Config("booster_destruction", "triplets_count", triplets));
        game.Inventory[Destruction] = 2;
        Assert.True(game.Destruction.Use());

        Assert.Equal(left, game.Game.Game.Board.TilesCount);
        Assert.Equal(1, game.Destruction.Count);
        // Icons must lose tiles in threes, or the rest could not be matched. In the case of seven
        // tiles the remainder of 1 was there from the start.
        Assert.All(game.Game.Game.Board.CountBy(tile => tile.TileIcon), icon => Assert.Equal(left % 3, icon.Value % 3));
    }

    [Fact]
    public void Destroyed_tiles_count_towards_a_goal_one_by_one()
    {
        using var game = new PowerUpGame(
            "AAAAAA\nAAAAAA", Config("booster_destruction", "triplets_count", 1), LevelType.Goals, change: level => level.GoalsSchema = new(0.5f, [1]));
        game.Inventory[Destruction] = 1;
        game.Destruction.Use();
        var goal = game.Game.Game.GameModeStates.Goals!.EnumerateGoals().Single();
        // One triplet takes the goal from 9 to 6, so it counts tiles and not matches.
        Assert.Equal((9, 6), (goal.InitialTilesCount, goal.TilesCount));
    }

    [Fact]
    public void Destruction_begins_where_the_player_could_tap()
    {
        using var game = new PowerUpGame("AAABBBCCC\n-\nDDD", Config("booster_destruction", "triplets_count", 1));
        // All but the three tiles in the upper layer and the far end are covered.
        var free = game.Game.SelectableTiles.Select(tile => tile.TileIcon).ToHashSet();
        game.Inventory[Destruction] = 1;
        Assert.True(game.Destruction.Use());
        // Each of the four icons has exactly three tiles, so the one triplet removed makes one
        // icon vanish. That icon must have been among the free ones.
        Assert.Contains(Enumerable.Range(0, 4).Single(icon => game.Game.Game.Board.All(tile => tile.TileIcon != icon)), free);
    }

    /// <summary>
    /// The 1 in a text is the stack AC, whose C lies hidden. In AAB1 two icons are A, seen most,
    /// and B, so C is left; a third takes C as well. A count above the number of icons takes them
    /// all.
    /// </summary>
    [Theory]
    // Seen twice go first.
    [InlineData("AABBCD", 2, "CD")]
    // Then those seen once, then hidden ones.
    [InlineData("AAB1", 3, "")]
    [InlineData("AAB1", 2, "C")]
    [InlineData("AABBCD", 9, "")]
    public void Transform_prefers_icons_that_are_seen(string text, int count, string left)
    {
        using var game = new PowerUpGame(text, Config("booster_transform", "icon_number", count), stacks: ["AC"]);
        game.Inventory[Transform] = 1;
        Assert.True(game.Transform.Use());
        // Transformed tiles carry a negative icon, so the filter keeps those that were left alone,
        // with 0 for A.
        var icons = game.Game.Game.Board.Select(tile => tile.TileIcon).Where(icon => icon >= 0).Distinct().Order();
        Assert.Equal(left, string.Concat(icons.Select(icon => (char)('A' + icon))));
    }

    [Fact]
    public void Transformed_tiles_match_each_other()
    {
        using var game = new PowerUpGame("ABC", Config("booster_transform", "icon_number", 3));
        game.Inventory[Transform] = 1;
        game.Transform.Use();
        // Three different letters could not be matched. Once they share an icon, tapping them in
        // any order wins.
        Assert.Equal(GameStates.Victory, game.Game.Play(play => play.SelectableTiles.First()));
    }

    /// <summary>
    /// The count of 9 exceeds the three icons on the board, so the limit cannot be what spares the
    /// goal and the golden tile.
    /// </summary>
    [Fact]
    public void Transform_leaves_goals_and_golden_tiles()
    {
        using var game = new PowerUpGame(
            "AAABBBCCC", Config("booster_transform", "icon_number", 9), LevelType.Goals, change: level => level.GoalsSchema = new(0.5f, [1]));
        var goal = game.Game.Game.GameModeStates.Goals!.EnumerateGoals().Single().TileIcon;
        var golden = game.Game.Game.Board.First(tile => tile.TileIcon != goal);
        golden.SetGoldenTileEnabled(true);
        game.Inventory[Transform] = 1;
        Assert.True(game.Transform.Use());
        Assert.Equal(
            new[] { TileTransformBoosterIconData.Id, goal, golden.TileIcon }.Order(),
            game.Game.Game.Board.Select(tile => tile.TileIcon).Distinct().Order());
    }

    /// <summary>
    /// The cases are missing settings, a board of * tiles alone, and a count below zero next to
    /// icons that have no triplet. Use must then return false and leave both the inventory and the
    /// board as they were.
    /// </summary>
    [Theory]
    [InlineData("AAA", "{}")]
    [InlineData("***", """{"pre_game_boosters":{"configs":{"booster_transform":{"icon_number":2},"booster_destruction":{"triplets_count":2}}}}""")]
    [InlineData("AABB", """{"pre_game_boosters":{"configs":{"booster_transform":{"icon_number":-1},"booster_destruction":{"triplets_count":2}}}}""")]
    public void A_booster_that_changes_nothing_is_kept(string text, string config)
    {
        using var game = new PowerUpGame(text, config, LevelType.Match4);
        game.Inventory[Transform] = game.Inventory[Destruction] = 1;
        var before = game.Game.Print();
        Assert.False(game.Transform.Use());
        Assert.False(game.Destruction.Use());
        Assert.Equal((1, 1, before), (game.Transform.Count, game.Destruction.Count, game.Game.Print()));
    }

    [Fact]
    public void Boosters_are_applied_one_after_the_other()
    {
        using var game = new PowerUpGame(
            "AAABBB", """{"pre_game_boosters":{"configs":{"booster_transform":{"icon_number":1},"booster_destruction":{"triplets_count":1}}}}""");
        game.Inventory[Transform] = game.Inventory[Destruction] = 1;
        // Has to listen before the boosters are applied, since the transactions are counted at the
        // end.
        new BoostersAnalytics(game.Inventory, game.Game.GameModel, game.Game.GameEvents, Fake.Of<INavigationHelper>(), Fake.Of<INavigation>()).Initialize();
        var animation = new TaskCompletionSource();
        // Holds the destruction's animation open until the test completes it, so the state between
        // the two boosters can be seen.
        game.Game.GameEvents.BoosterApplied += type => type == Destruction ? animation.Task : Task.CompletedTask;
        var block = game.Game.Blocks.TileInputBlocks.AllTilesBlock;
        var applier = new PregameBoosterApplier(new([game.Transform, game.Destruction]), game.Game.GameEvents, game.Game.Blocks);

        // The order follows this list, not the one in which the applier got its boosters, and an
        // unknown type is skipped.
        var task = applier.ApplyPregameBoosters([Destruction, "unknown", Transform]);
        // The first booster is paid for, the second waits for the animation, and the tiles stay
        // blocked in the meantime.
        Assert.Equal((0, 1, true), (game.Destruction.Count, game.Transform.Count, block.IsBlocked));
        animation.SetResult();
        // The rest of the applier runs after the animation's task, so it is given a moment to
        // finish.
        game.Advance(0.1);
        Assert.Equal((0, true, false), (game.Transform.Count, task.IsCompletedSuccessfully, block.IsBlocked));
        Assert.Equal(2, game.Analytics.Count(told => told == "Item_Transaction -1"));
    }

    /// <summary>
    /// The error must reach the caller, and the block must be lifted on that way too, or the player
    /// could not tap a tile again.
    /// </summary>
    [Fact]
    public async Task Tiles_are_free_again_when_an_animation_fails()
    {
        using var game = new PowerUpGame("AAABBB", Config("booster_destruction", "triplets_count", 1));
        game.Inventory[Destruction] = 1;
        game.Game.GameEvents.BoosterApplied += _ => Task.FromException(new InvalidOperationException());
        var applier = new PregameBoosterApplier(new([game.Destruction]), game.Game.GameEvents, game.Game.Blocks);
        var task = applier.ApplyPregameBoosters([Destruction]);
        await Assert.ThrowsAsync<InvalidOperationException>(() => task);
        Assert.False(game.Game.Blocks.TileInputBlocks.AllTilesBlock.IsBlocked);
    }

    [Fact]
    public void Both_boosters_leave_whole_sets_in_every_built_in_level()
    {
        // Its own board is not used. It lends the inventory, and building it puts the booster
        // settings in place for the games below.
        using var setup = new PowerUpGame(
            "A", """{"pre_game_boosters":{"configs":{"booster_transform":{"icon_number":3},"booster_destruction":{"triplets_count":4}}}}""");
        foreach (var level in TestLevels.BuiltIn())
        {
            // The level's number as seed keeps a failure repeatable.
            var game = new HeadlessGame(level, seed: level.Id);
            setup.Inventory[Transform] = setup.Inventory[Destruction] = 1;
            BaseBooster[] boosters =
            [
                new TileDestructionBooster(setup.Inventory, null!, game.GameModel, game.BoardRandom),
                new TileTransformBooster(setup.Inventory, null!, game.GameModel, game.BoardRandom),
            ];
            var applier = new PregameBoosterApplier(new(boosters), game.GameEvents, game.Blocks);
            // Nobody listens with an animation here, so the task is complete as soon as the call
            // returns.
            Assert.True(applier.ApplyPregameBoosters([Destruction, Transform]).IsCompletedSuccessfully);
            Assert.Equal(0, setup.Inventory[Destruction]);
            // Tiles matched in fours are left out, as the rule of three does not hold for them.
            Assert.All(game.Game.Board.Where(tile => tile.TileType != TileType.Match4).CountBy(tile => tile.TileIcon), icon => Assert.Equal(0, icon.Value % 3));
        }
    }

    /// <summary>
    /// Icon 1 is told at once. The transform icon closes the gate, so neither it nor the 2 set
    /// after it is told until Resolve, which then tells the icon the tile has by now. After that
    /// changes are told at once again.
    /// </summary>
    [Fact]
    public void A_transformed_tile_shows_its_icon_when_the_animation_covers_it()
    {
        var tile = new TestTiles().At(0, 0, 0);
        var shown = new List<int>();
        var resolver = new TileIconChangeResolver(tile);
        resolver.IconChanged += changed => shown.Add(changed.TileIcon);
        tile.TileIcon = 1;
        tile.TileIcon = TileTransformBoosterIconData.Id;
        tile.TileIcon = 2;
        Assert.Equal([1], shown);
        resolver.Resolve();
        tile.TileIcon = 3;
        Assert.Equal([1, 2, 3], shown);
    }

    /// <summary>
    /// With three dollar signs a value goes into triple braces, and single ones are plain JSON. The
    /// spaces at the end keep the closing braces of the JSON apart from those of the value.
    /// </summary>
    static string Config(string booster, string setting, int value) =>
        $$$"""{"pre_game_boosters":{"configs":{"{{{booster}}}":{"{{{setting}}}":{{{value}}} } } } }""";
}
