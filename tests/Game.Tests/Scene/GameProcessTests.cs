/*
 * Plays whole games through GameSession and checks how the game process starts, ends, replaces and
 * leaves them. Boards are spelled as letters, three equal ones being a match, and Tap sends tiles
 * to the hand in the order given. Tiles need game time to fly, so Advance stands between a tap and
 * its visible result. The session collects reported events as text and tells whether input is
 * locked; many tests clear the events first to see only what comes next. Restart makes a new
 * session from what the old one saved.
 */
using System.Runtime.CompilerServices;
using Engine;
using Halvark;
using Halvark.UI;

namespace Tiles.Tests;

public class GameProcessTests
{
    /// <summary>
    /// The second request comes 0.2 seconds after the first, while the change of games is under
    /// way. Only the last one may remain: one game screen on the stack and in the scene, and no
    /// lock left behind.
    /// </summary>
    [Fact]
    public void A_game_that_is_asked_for_while_the_last_one_closes_is_the_one_played()
    {
        using var session = new GameSession();
        session.Play("AAABBB");
        session.Request("AAACCC", levelNumber: 2);
        session.Advance(0.2);
        session.Request("AAADDD", levelNumber: 3);
        session.Advance(6);

        var navigation = (NavigationScreen)session.Get<INavigation>();
        Assert.Equal(3, session.Model.LevelNumber);
        Assert.True(navigation.InputEnabled);
        Assert.IsType<GameScreen>(Assert.Single(navigation.Stack));
        Assert.Single(navigation.Content.Below<GameScreen>());
        Assert.False(session.IsLocked);
        // A tap on D proves that the board on screen belongs to the last request and takes input.
        session.Tap("D");
        session.Advance(1);
        Assert.Equal("D", session.HandBar);
    }

    [Fact]
    public void A_won_game_is_recorded_and_leads_to_the_next_level()
    {
        using var session = new GameSession();
        session.Play("AAABBB", levelNumber: 4);
        Assert.Equal(["generated", "started", "start from Map"], session.Events);
        Assert.False(session.IsLocked);

        session.Events.Clear();
        session.Tap("AAABBB");
        // The tiles have been tapped but not all have arrived, so there is no result yet.
        Assert.Null(session.Result);
        session.Advance(5);
        Assert.Equal("Well done!", session.Result);
        Assert.True(session.IsLocked);
        Assert.Equal(4, session.Records.MaxLevelNumberWon);
        Assert.Equal(["First_Tap", "First_Match", "middle", "end Win"], session.Events);

        session.Events.Clear();
        session.Click("Next");
        Assert.Equal(["stopped", "generated", "started", "start from Game_End"], session.Events);
        Assert.Equal(5, session.Model.LevelNumber);
        Assert.False(session.IsLocked);
    }

    /// <summary>
    /// Seven different tiles fill the hand without a match. The loss waits for the last one to
    /// land: right after the taps the state is still Incomplete, a second later LossRevivable.
    /// </summary>
    [Fact]
    public void A_game_is_lost_when_the_last_tile_arrives_and_can_be_replayed()
    {
        using var session = new GameSession();
        session.Play("ABCDEFGHI");

        session.Events.Clear();
        session.Tap("ABCDEFG");
        Assert.Equal(GameStates.Incomplete, session.Model.Game!.State);
        session.Advance(1);
        Assert.Equal(GameStates.LossRevivable, session.Model.Game!.State);
        Assert.Equal("No room left", session.Result);

        session.Click("Replay");
        Assert.Equal(["First_Tap", "replay", "stopped", "generated", "started", "start from Game_End"], session.Events);
        // The replay starts with all nine tiles back on the board, and the loss has left no
        // record.
        Assert.Equal((9, 0), (session.Model.Game!.Board.TilesCount, session.Records.MaxLevelNumberWon));
        Assert.False(session.IsLocked);
    }

    [Fact]
    public void A_level_ends_as_ever_when_nothing_can_be_saved()
    {
        using var session = new GameSession();
        session.Play("AAA");
        // A file in the place of the folder stands for a full disk.
        var folder = SimpleStorage.Instance.SavePath;
        // The folder has to go first, since a file cannot be written under the name of an existing
        // directory.
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        File.WriteAllText(folder, "");

        session.Tap("AAA");
        session.Advance(5);

        Assert.Equal("Well done!", session.Result);
    }

    /// <summary>
    /// The revival takes the last three tiles out of the hand and leaves ABCD. The remaining tiles
    /// are all different, so any three taps fill the hand again: 4 + 3 = 7. This time the state is
    /// Loss and no longer LossRevivable.
    /// </summary>
    [Fact]
    public void A_revived_game_goes_on_and_its_second_loss_is_final()
    {
        using var session = new GameSession();
        session.Play("ABCDEFGHI");
        session.Tap("ABCDEFG");
        session.Advance(1);
        Assert.True(session.IsLocked);

        session.Get<Reviver>().UseRevivalPowerUps("Game_End", isBoughtWithCoins: false);
        session.Advance(3);
        Assert.Equal(("ABCD", "ABCD"), (session.Hand, session.HandBar));
        Assert.False(session.IsLocked);

        session.Events.Clear();
        session.TapAny(3);
        session.Advance(1);
        Assert.Equal(GameStates.Loss, session.Model.Game!.State);
        Assert.Contains("end Lose", session.Events);
    }

    /// <summary>
    /// An untouched game is abandoned, and one with a full hand is lost only now, as it could still
    /// have been revived. A won game has already told its end before the events are cleared, so
    /// leaving adds no second one.
    /// </summary>
    [Theory]
    [InlineData("", "end Abandon")]
    [InlineData("ABCDEFG", "end Lose")]
    [InlineData("HHH", null)]
    public void Leaving_a_game_tells_how_it_ended(string taps, string? end)
    {
        using var session = new GameSession();
        session.Play(taps == "HHH" ? "HHH" : "ABCDEFGHI");
        session.Tap(taps);
        session.Advance(1);
        session.Events.Clear();

        session.Process.ExitGame("Settings").Forget();
        session.Advance(1);

        Assert.Equal(end == null ? ["stopped", "home"] : [end, "stopped", "home"], session.Events);
        Assert.Null(session.Model.Game);
        Assert.False(session.IsLocked);
    }

    /// <summary>On the way into a game, after its deal, at its end, to the next one, on replay and on the way home.</summary>
    [Fact]
    public void Adverts_and_popups_that_fail_hold_nobody_up()
    {
        // One failed task serves every call, because awaiting it again throws the same exception
        // again.
        var failed = Task.FromException<bool>(new InvalidOperationException("It broke."));
        using var session = new GameSession(
            scene =>
            {
                scene.Replace(Fake.Of<ITileGameAdManager>(failed));
                scene.Replace(Fake.Of<IPopupManagerHelper>(failed));
            },
            expectsExceptions: true);
        session.Play("AAA", levelNumber: 4);
        Assert.False(session.IsLocked);
        session.Tap("AAA");
        session.Advance(5);
        session.Click("Next");
        Assert.Equal((5, false), (session.Model.LevelNumber, session.IsLocked));

        session.Process.ReplayGame("Settings", "settings_to_replay");
        session.Advance(4);
        Assert.Equal((GameStates.Incomplete, false), (session.Model.Game!.State, session.IsLocked));
        session.Process.ExitGame("Settings").Forget();
        session.Advance(1);
        Assert.Equal("home", session.Events[^1]);
    }

    /// <summary>
    /// The open task holds both starts at the choice of boosters. When it completes, the first
    /// start must notice that its game has been replaced: there are two "generated" but only one
    /// "started".
    /// </summary>
    [Fact]
    public void A_start_that_another_one_overtakes_ends()
    {
        var boosters = new TaskCompletionSource();
        using var session = new GameSession(Boosters(boosters.Task));
        session.Request("AAABBB");
        session.Request("AAA", levelNumber: 2);
        boosters.SetResult();
        session.Advance(4);
        Assert.Equal(["generated", "stopped", "generated", "started", "start from Map"], session.Events);
        Assert.Equal((2, 3), (session.Model.LevelNumber, session.Model.Game!.Board.TilesCount));
    }

    /// <summary>
    /// The player goes home while the start still waits for the boosters. Completing the choice
    /// afterwards must not bring the game back or report a start.
    /// </summary>
    [Fact]
    public void A_game_that_is_left_before_its_start_does_not_start()
    {
        var boosters = new TaskCompletionSource();
        using var session = new GameSession(Boosters(boosters.Task));
        session.Request("AAABBB");
        session.Process.ExitGame("Settings").Forget();
        boosters.SetResult();
        session.Advance(4);
        Assert.Equal(["generated", "stopped", "home"], session.Events);
        Assert.Null(session.Model.Game);
    }

    [Fact]
    public void On_the_way_home_no_game_begins_and_nobody_leaves_again()
    {
        using var session = new GameSession();
        session.Play("AAABBB");
        session.Events.Clear();
        // This task never completes, so the session stays on its way home while the replay and the
        // second exit are asked for. Both must be ignored, which leaves a single "home".
        session.Events.WayHome = new TaskCompletionSource().Task;
        session.Process.ExitGame("Game").Forget();
        session.Process.ReplayGame("Settings", "");
        session.Process.ExitGame("Settings").Forget();
        session.Advance(4);
        Assert.Equal(["end Abandon", "stopped", "home"], session.Events);
    }

    /// <summary>
    /// A simple player taps its way through a built-in level of each type. A lost attempt is
    /// replayed, and two limits, 20 attempts and 1000 rounds, turn an endless game into a failed
    /// test.
    /// </summary>
    [Theory]
    [InlineData(LevelType.Classic)]
    [InlineData(LevelType.Match4)]
    [InlineData(LevelType.Goals)]
    [InlineData(LevelType.TeleportingTiles)]
    public void Levels_of_every_type_can_be_won(string levelType)
    {
        using var session = new GameSession();
        session.Request(TestLevels.BuiltIn().First(level => level.Type == levelType));
        session.Advance(4);
        for (var attempt = 0; session.Result != "Well done!"; attempt++)
        {
            Assert.True(attempt < 20, "No attempt was won.");
            if (attempt > 0) session.Click("Replay");
            for (var taps = 0; session.Result == null; taps++)
            {
                Assert.True(taps < 1000, "The game does not end.");
                // The player may have no tile to offer at the moment; time then passes without a
                // tap until there is one.
                if (TestPlayer.Choose(session.Model.Game!) is { } tile) session.Tap(tile);
                session.Advance(0.3);
            }
        }
    }

    /// <summary>
    /// Intensity follows the share of tiles taken: 3 of 6 give 0.5. The new game must start again
    /// from 0 although the last one was left halfway.
    /// </summary>
    [Fact]
    public void The_music_grows_as_the_board_empties()
    {
        using var session = new GameSession();
        var music = session.Get<TrackController>();
        session.Play("AAABBB");
        Assert.Equal(0, music.Intensity);
        session.Tap("AAA");
        Assert.Equal(0.5f, music.Intensity);

        session.Play("AAABBB");
        Assert.Equal(0, music.Intensity);
    }

    /// <summary>
    /// The new game is asked for from outside while the last one is already won, not by a button on
    /// its result.
    /// </summary>
    [Fact]
    public void A_new_game_closes_the_question_after_the_last_one()
    {
        using var session = new GameSession();
        session.Play("AAA");
        session.Tap("AAA");
        session.Advance(1);
        session.Play("AAABBB", levelNumber: 7);

        Assert.Null(session.Result);
        Assert.Equal((7, 6), (session.Model.LevelNumber, session.Model.Game!.Board.TilesCount));
    }

    /// <summary>
    /// The game is won as usual, but its flow is SagaRandom, so level 700 must not count as
    /// progress.
    /// </summary>
    [Fact]
    public void A_random_level_does_not_raise_the_record()
    {
        using var session = new GameSession();
        session.Play("AAA", levelNumber: 700, GameTypeFlow.SagaRandom);
        session.Tap("AAA");
        session.Advance(5);

        Assert.Equal("Well done!", session.Result);
        Assert.Equal(0, session.Records.MaxLevelNumberWon);
    }

    /// <summary>
    /// Losing the focus saves how the game would have ended, and the next session tells it at its
    /// start. The session after that tells nothing, so the note is used up by the first telling.
    /// </summary>
    [Theory]
    [InlineData("", "end Abandon")]
    [InlineData("ABCDEFG", "end Lose")]
    public void A_game_that_ended_with_the_application_is_told_at_the_next_start(string taps, string end)
    {
        using var session = new GameSession();
        session.Play("ABCDEFGHI");
        session.Tap(taps);
        session.Advance(1);
        session.Focus(false);
        session.Advance(1);

        using var next = session.Restart();
        Assert.Equal([end], next.Events);
        next.Advance(0.1);

        using var another = next.Restart();
        Assert.Empty(another.Events);
    }

    /// <summary>
    /// Coming back to the window withdraws the saved ending; without that the next start would
    /// report a game that went on.
    /// </summary>
    [Fact]
    public void A_game_that_is_returned_to_is_not_told_as_left()
    {
        using var session = new GameSession();
        session.Play("AAA");
        session.Focus(false);
        session.Advance(0.1);
        session.Focus(true);
        session.Advance(1);

        using var next = session.Restart();
        Assert.Empty(next.Events);
    }

    /// <summary>
    /// The booster choice never completes, so the game is dealt but not started. Losing the focus
    /// then must not save an abandoned game.
    /// </summary>
    [Fact]
    public void A_game_that_has_not_begun_cannot_be_abandoned()
    {
        using var session = new GameSession(Boosters(new TaskCompletionSource().Task));
        session.Request("AAABBB");
        session.Advance(4);
        session.Focus(false);
        session.Advance(0.1);

        using var next = session.Restart();
        Assert.Empty(next.Events);
    }

    /// <summary>The last tile still flies when the player goes to another window.</summary>
    [Theory]
    [InlineData("AAA", 0.1, 0)]
    [InlineData("AAA", 5, 0)]
    [InlineData("ABCDEFG", 5, 1)]
    public void A_game_that_ends_in_the_background_is_told_as_it_ended(string taps, double seconds, int ends)
    {
        using var session = new GameSession();
        session.Play(taps.Length == 3 ? "AAA" : "ABCDEFGHI");
        session.Tap(taps);
        session.Focus(false);
        session.Advance(seconds);

        using var next = session.Restart();
        Assert.Equal(Enumerable.Repeat("end Lose", ends), next.Events);
    }

    /// <summary>
    /// Five games are played one after another and only weak references to them are kept. The last
    /// Play replaces the fifth game, so after a collection none of them may be alive; one that is
    /// must still be held by the session.
    /// </summary>
    [Fact]
    public void Games_that_were_left_are_forgotten()
    {
        using var session = new GameSession();
        // ToList makes the games run here; without it they would be played only when the assertion
        // reads them.
        var games = Enumerable.Range(0, 5).Select(_ => PlayAGame()).ToList();
        session.Play("AAA");

        GC.Collect();
        Assert.DoesNotContain(games, game => game.IsAlive);

        // Kept out of line so that no strong reference to a game lingers in the frame of the test,
        // where it could survive the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference PlayAGame()
        {
            session.Play("ABCABC");
            session.Tap("ABC");
            session.Advance(1);
            return new(session.Model.Game);
        }
    }

    /// <summary>
    /// Replaces the overlay before a game with one that waits for the given task, which lets a test
    /// hold a start open for as long as it likes.
    /// </summary>
    static Action<Container> Boosters(Task choice) => scene => scene.Replace(Fake.Of<IPreGameOverlayFlow>(true, choice));
}
