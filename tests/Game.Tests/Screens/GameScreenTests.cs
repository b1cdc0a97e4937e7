/*
 * Checks the game screen from its opening to the way out: goal counters, the goals panel, vines on
 * hard levels, and the change to the next game or the map. The levels are picked by predicates
 * over their configuration, so a test asks for a property such as a type or the end of a chapter,
 * not for a fixed number. Some tests read the model and the labels side by side, because the two
 * may differ while an animation runs. Others measure memory: garbage in quiet frames, and games
 * that are still referenced after they were left.
 */
using System.Runtime.CompilerServices;
using Engine;

namespace Tiles.Tests;

public class GameScreenTests
{
    [Fact]
    public void A_goal_counts_down_when_the_stars_arrive()
    {
        using var game = new RunningGame((levels, number) => levels.GetLevelConfig(number)!.Type == LevelType.Goals);
        game.OpenLevel();
        var model = game.Get<IGameModel>().Game!;
        var goals = model.GameModeStates.Goals!.EnumerateGoals().ToArray();
        Assert.Equal(goals.Select(goal => $"{goal.TilesCount}"), Numbers());

        // Picks a goal with three tiles that can be taken at once, so that they make a match. If
        // there were none, the index would be -1 and the next line would throw.
        var goal = Array.FindIndex(goals, goal => OpenTiles(goal).Length == 3);
        var before = goals[goal].TilesCount;
        foreach (var tile in OpenTiles(goals[goal])) model.MoveToHand(tile, ignoreTilesAbove: false, clickedByPlayer: true, moveImmediate: false);
        game.Advance(0.2);
        // The model counts at once, the label only when the stars arrive. From 12, the model says
        // 9 here while the label still reads 12, and two seconds later it reads 9 too.
        Assert.Equal((before - 3, $"{before}"), (goals[goal].TilesCount, Numbers()[goal]));

        game.Advance(2);
        Assert.Equal($"{before - 3}", Numbers()[goal]);

        string[] Numbers() => [.. game.TopScreen.Object.Below<GoalView>().Select(cell => cell.Object.Below<Label>().First().Text)];

        // Stops at three, so a length of 3 means three or more of this picture are open.
        Tile[] OpenTiles(Goal goal) => [.. model.Board.Where(tile => tile.IsSelectable && tile.TileIcon == goal.TileIcon).Take(3)];
    }

    [Theory]
    [InlineData(LevelType.Classic, false)]
    [InlineData(LevelType.TeleportingTiles, false)]
    [InlineData(LevelType.Goals, true)]
    public void Only_levels_with_goals_show_their_panel(string type, bool isShown)
    {
        using var game = new RunningGame((levels, number) => levels.GetLevelConfig(number)!.Type == type);
        game.OpenLevel();
        // The panel is in the tree at all three kinds of level and is only switched off where it
        // is not needed; Single would fail if it were missing.
        Assert.Equal(isShown, game.TopScreen.Object.Children.Single(part => part.Name == "Goals").Active);
    }

    [Fact]
    public void Frames_in_which_nothing_happens_leave_no_garbage()
    {
        using var game = new RunningGame((levels, number) => new HardLevelVisualsHelper(levels).GetIsHardLevelVisuals(number));
        game.OpenLevel();
        // Lets the opening of the level play out, since its animations may allocate and are not
        // what is measured.
        game.Advance(10);
        Assert.Equal(0, Garbage.Of(() => game.Advance(0.3)));
    }

    [Fact]
    public void A_game_that_was_left_stays_nowhere()
    {
        using var game = new RunningGame();
        var left = PlayAndLeave();
        // A second round replaces whatever may rightly hold on to the latest game, so the first
        // one has to be free by now.
        PlayAndLeave();
        GC.Collect();
        Assert.False(left.IsAlive);

        // Kept out of line so that no local or temporary of this method lives on in the caller's
        // frame, where it could keep the process alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference PlayAndLeave()
        {
            game.OpenLevel();
            var process = new WeakReference(game.Get<GameProcess>());
            game.Click("Settings");
            game.Click("settings/leave");
            game.Advance(4);
            return process;
        }
    }

    [Fact]
    public void A_game_that_was_replayed_stays_nowhere()
    {
        using var game = new RunningGame((levels, number) => levels.GetLevelConfig(number)!.Type == LevelType.Goals);
        game.OpenLevel();
        var left = Replay();
        Replay();
        GC.Collect();
        Assert.False(left.IsAlive);

        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference Replay()
        {
            // Only a weak reference is taken, before the replay replaces the game in the model. A
            // strong one would itself keep the game alive.
            var played = new WeakReference(game.Get<IGameModel>().Game);
            game.Click("Settings");
            game.Click("settings/replay");
            game.Advance(6);
            game.TakeNoBoosters();
            return played;
        }
    }

    /// <summary>The moment in which the screen is covered can fall between two of them.</summary>
    [Fact]
    public void Slow_frames_lead_to_the_next_game_too()
    {
        using var game = new RunningGame();
        game.OpenLevel();
        game.Get<GameProcess>().ReplayGame("Settings", "");
        // Five seconds in quarter-second frames, each long enough to step over a short stage of
        // the transition.
        for (var i = 0; i < 20; i++) game.Frame(0.25);
        Assert.IsType<GameScreen>(Assert.Single(game.Screens.Stack));
    }

    [Fact]
    public void A_won_chapter_leads_to_the_map_and_the_next_one_brings_its_own_tiles()
    {
        // Picks the last level of a chapter, because only winning that one leads on to the rewards
        // and the next chapter.
        using var game = new RunningGame((levels, number) => levels.ChaptersConfig!.GetChapter(number)!.LevelNumberFinish == number);
        game.OpenLevel();
        // Read before the win, as the model takes another offset when a level of the next chapter
        // opens.
        var before = game.Get<IGameModel>().IconsOffset;
        game.Get<IGameModel>().Game!.ForceWinGame();
        game.Advance(14);
        Assert.IsType<RewardsScreen>(game.TopScreen);
        game.TopScreen.Close();
        game.Advance(20);
        game.Click("tiles_unlocked/collect");
        game.Advance(1);
        Assert.IsType<HomeScreen>(game.TopScreen);

        game.OpenLevel();
        Assert.NotEqual(before, game.Get<IGameModel>().IconsOffset);
    }

    [Fact]
    public void Only_hard_levels_are_overgrown()
    {
        foreach (var isHard in new[] { false, true })
        {
            // Disposed at the end of each round, so the two games do not run side by side.
            using var game = new RunningGame((levels, number) => new HardLevelVisualsHelper(levels).GetIsHardLevelVisuals(number) == isHard);
            game.OpenLevel();
            Assert.Equal(isHard, game.Find<VinesAnimator>().Object.Below<VineWaft>().Any());
        }
    }

    [Fact]
    public void Vines_grow_once_the_choice_of_boosters_is_over()
    {
        // Above level 9 the choice of boosters comes up first, which gives the vines something to
        // wait for.
        using var game = new RunningGame((levels, number) => number > 9 && new HardLevelVisualsHelper(levels).GetIsHardLevelVisuals(number));
        game.Click(game.Find<ButtonVisuals>().Object);
        game.Advance(6);
        Assert.IsType<PopupSelectBooster>(game.TopScreen);
        Assert.Equal(0, GrownPart());
        game.TakeNoBoosters();
        Assert.Equal(1, GrownPart());

        // Growth is read from the material of the first vine image: 0 is not grown at all, 1 is
        // fully grown.
        float GrownPart() => game.Find<VinesAnimator>().Object.Below<Image>().First().Material!.Values.Float("_time_override");
    }

    [Fact]
    public void Vines_on_a_button_cover_none_of_its_letters()
    {
        using var host = new TestHost();
        host.Frame(0);
        host.App.Language.Code = "de";
        var button = Pieces.PlayButton(new(520, 156), "result_screen_loss/replay", null).Get<ButtonVisuals>()!;
        host.App.Scenes.Lasting.Root.Add(new SceneObject { Components = [new Canvas()], Children = [button.Object] });
        button.SetHardLevelVisuals(true);
        // The white pixels are counted with the vines and again without them. Equal counts mean
        // that no white part of the letters was covered.
        var overgrown = WhitePixels();
        button.HardLevelVisuals.Active = false;
        Assert.Equal(WhitePixels(), overgrown);

        int WhitePixels()
        {
            host.Frame(0.02);
            var picture = host.Draw();
            // Walks 300 by 100 pixels row by row: i = 301 gives 121 and 431, the second pixel of
            // the second row. Only pure white counts, so a letter pixel tinted by a leaf is
            // missing from the sum.
            return Enumerable.Range(0, 300 * 100).Count(i => picture[120 + i % 300, 430 + i / 300] is { R: 1, G: 1, B: 1 });
        }
    }
}
