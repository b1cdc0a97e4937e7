/*
 * Plays games in a GameSession and checks that the model, the tiles on the screen and the input
 * locks agree when taps, power-ups and exits fall into running movements. Play waits four seconds
 * for the deal, while Request returns at once for tests that act during it. A tap changes the
 * model immediately and the views follow as Advance lets time pass, so the waits decide which
 * movement is interrupted. Hand reads the model, HandBar the screen from left to right.
 */
using Engine;

namespace Tiles.Tests;

public class TileGamePresenterTests
{
    [Fact]
    public void Equal_tiles_lie_side_by_side_in_the_hand()
    {
        using var session = new GameSession();
        session.Play("ABABCC");

        session.Tap("ABAC");
        session.Advance(1);
        // The model keeps the order of the taps, while the bar puts the second A beside the first.
        Assert.Equal(("ABAC", "AABC"), (session.Hand, session.HandBar));
    }

    [Fact]
    public void A_set_is_matched_when_all_its_tiles_have_arrived()
    {
        using var session = new GameSession();
        session.Play("AAABBB");
        var presenter = session.Get<TileGamePresenter>();
        var (started, completed) = (0, 0);
        presenter.MatchAnimationStarted += () => started++;
        presenter.MatchAnimationCompleted += _ => completed++;

        session.Tap("AA");
        session.Advance(0.2);
        session.Tap("BA");
        session.Advance(0.2);
        // The model has already taken the three A out of the hand, but the last one, tapped 0.2
        // seconds ago, is still flying.
        Assert.Equal(("B", 0), (session.Hand, started));
        session.Advance(0.2);
        Assert.Equal((1, 0), (started, completed));
        session.Advance(0.4);
        // The start is told once for the set, the completion once for each of its three tiles.
        Assert.Equal((3, "B"), (completed, session.HandBar));
    }

    [Fact]
    public void A_tap_that_is_undone_at_once_leaves_the_tile_on_the_board()
    {
        using var session = new GameSession();
        session.Play("AAABBB");

        session.Tap("AB");
        Assert.True(session.Get<PowerUpsProvider>().GetPowerUp(PowerUpConstants.PowerUpUndo)!.UseForFree());
        session.Advance(1);
        // Undo takes back the last tap, which was the B.
        Assert.Equal(("A", "A"), (session.Hand, session.HandBar));
        Assert.False(session.IsLocked);

        // These two A join the one in the hand and leave as a set, so only the B remains.
        session.Tap("AAB");
        session.Advance(1);
        Assert.Equal(("B", "B"), (session.Hand, session.HandBar));
    }

    [Fact]
    public void A_tile_that_is_tapped_again_on_its_way_back_lies_on_the_hand_bar()
    {
        using var session = new GameSession();
        session.Play("AAABBB");
        session.Tap("A");
        session.Advance(1);
        session.UsePowerUp(PowerUpConstants.PowerUpUndo);
        session.Advance(0.1);

        // TileIcon 0 is the letter A. The view has been on its way back for only 0.1 seconds.
        session.Tap(session.Model.Game!.Board.First(tile => tile.State == TileStates.OnBoard && tile.TileIcon == 0));
        session.Advance(1);
        Assert.Equal("A", session.Hand);
        // The model alone would not show a view that was left hanging under the board.
        Assert.Single(session.MainGame.HandView!.TilesParent.Below<TileViewClassic>());
        Assert.False(session.IsLocked);
    }

    [Fact]
    public void The_player_can_play_though_a_booster_has_failed()
    {
        // The overlay flow hands back a task that has already failed, and the start of the game
        // has to get past it.
        using var session = new GameSession(
            scene => scene.Replace(Fake.Of<IPreGameOverlayFlow>(true, Task.FromException(new InvalidOperationException("The booster broke.")))), expectsExceptions: true);
        session.Play("AAABBB");

        Assert.False(session.IsLocked);
        session.Tap("A");
        Assert.Equal("A", session.Hand);
    }

    [Fact]
    public void A_game_left_during_its_deal_leaves_nothing_locked()
    {
        using var session = new GameSession();
        session.Request("AAABBB");
        session.Advance(0.5);
        // Shows that the deal does hold locks, or the check after the exit would prove nothing.
        Assert.True(session.IsLocked);

        session.Process.ExitGame("Settings").Forget();
        session.Advance(4);
        Assert.False(session.IsLocked);
    }

    [Fact]
    public void A_game_left_during_a_shuffle_hears_no_more_of_it()
    {
        using var session = new GameSession();
        session.Play("AAABBB");
        session.UsePowerUp(PowerUpConstants.PowerUpShuffle);
        // No time passes after the shuffle begins, so the exit falls into the middle of it.
        session.Process.ExitGame("Settings").Forget();
        session.Advance(2);
        Assert.False(session.IsLocked);
    }

    [Fact]
    public void The_hand_bar_warns_when_it_is_nearly_full_and_at_rest()
    {
        using var session = new GameSession();
        // No letter comes twice, so no set empties the hand between the taps.
        session.Play("ABCDEFG");
        bool IsPulsing() => session.MainGame.HandView!.Animator.Bool("IsPulsing");

        session.Tap("ABCD");
        session.Advance(1);
        Assert.False(IsPulsing());
        // The fifth tile brings on the warning, but only once it has landed: not after 0.2
        // seconds, but after 0.4. The next tap ends it at once.
        session.Tap("E");
        session.Advance(0.2);
        Assert.False(IsPulsing());
        session.Advance(0.2);
        Assert.True(IsPulsing());
        session.Tap("F");
        Assert.False(IsPulsing());
    }

    [Fact]
    public void Struck_tiles_leave_and_can_win_the_game()
    {
        using var session = new GameSession();
        session.Play("AAABBB");
        session.Tap("AAA");
        session.Advance(1);

        // Walks a copy, so a tile that leaves the board meanwhile cannot disturb the loop.
        foreach (var tile in session.Model.Game!.Board.ToList()) tile.State = TileStates.SelectedToDestroy;
        // Marking the tiles does not win yet. The victory comes after the booster is reported as
        // applied.
        Assert.Equal(GameStates.Incomplete, session.Model.Game.State);
        session.Get<GameEvents>().InvokeBoosterApplied("booster_destruction").Forget();
        session.Advance(4);
        Assert.Equal(GameStates.Victory, session.Model.Game.State);
    }

    [Fact]
    public void A_struck_tile_stays_behind_the_clouds_until_it_has_fallen_out_of_them()
    {
        using var session = new GameSession();
        session.Play("AAABBB");
        var tile = session.MainGame.TilesParent.Below<TileViewClassic>().First().Object;
        // Lifts the tile well above the 350 at which it may at most change its parent.
        tile.WorldPosition = tile.WorldPosition with { Y = 600 };
        session.Get<DestructionBoosterController>().Act([tile.Get<TileViewClassic>()!]).Forget();

        while (tile.Parent == session.MainGame.TilesParent) session.Advance(0.02);
        Assert.Equal(session.MainGame.HandView!.TilesParent, tile.Parent);
        // The steps of 0.02 seconds stop the loop soon after the change of parent, so this is
        // nearly the height at which it happened.
        Assert.InRange(tile.WorldPosition.Y, 0, 350);
    }

    /// <summary>They are to be seen until the screen is covered.</summary>
    [Fact]
    public void The_tiles_of_a_left_game_stay_as_mere_pictures()
    {
        using var session = new GameSession();
        session.Play("AAABBB");
        session.Tap("A");
        session.Advance(1);

        session.Process.ReplayGame("Settings", "");
        session.Advance(0.3);
        Assert.Equal(("stopped", "A"), (session.Events[^1], session.HandBar));
        // With their hit areas off, the tiles of the old game can be seen but not tapped.
        Assert.DoesNotContain(session.MainGame.TilesParent.Below<HitArea>(), area => area.Enabled);

        session.Advance(4);
        // Six views are those of the new deal alone. The five that the old game had left on the
        // board would make eleven.
        Assert.Equal(("", 6), (session.HandBar, session.MainGame.TilesParent.Below<TileViewClassic>().Count()));
        Assert.False(session.IsLocked);
    }

    [Fact]
    public void A_golden_tile_whose_shell_is_missing_shows_its_face()
    {
        using var session = new GameSession(scene => scene.Replace(Fake.Of<ITileOverlayProvider>()));
        session.Play("AAABBB");
        foreach (var tile in session.Model.Game!.Board)
        {
            tile.SetGoldenTileEnabled(true);
            tile.SetGoldenTileViewEnabled(true);
        }

        // With no shell to cover the tile, its face has to stay enabled.
        Assert.All(session.MainGame.TilesParent.Below<TileViewBodyFXController>(), face => Assert.True(face.Body.Enabled));
        session.Tap("AAABBB");
        session.Advance(1);
        Assert.Equal(GameStates.Victory, session.Model.Game.State);
    }

    [Fact]
    public void Sets_that_match_together_sound_once()
    {
        using var session = new GameSession();
        session.Play("AAABBBCCC");
        // The fifth tap completes the A and the sixth the B with no time between them, so both
        // sets match together. The C stay on the board and keep the game going.
        session.Tap("AABBAB");
        session.Advance(0.4);
        Assert.Equal(["match"], session.Sounds.Where(sound => sound != "tap"));
    }

    /// <summary>Taps and power-ups fall into the movements of those before them.</summary>
    [Fact]
    public void Hasty_play_leaves_every_tile_in_its_place()
    {
        using var session = new GameSession();
        foreach (var level in TestLevels.BuiltIn().Where(level => level.Id % 12 == 0))
        {
            // Seeded with the level's Id, so each run draws the same numbers for a level.
            var random = new Random(level.Id);
            // The levels share one session, so whatever a game leaves behind would show in the
            // next.
            session.Request(level);
            session.Advance(4);
            var game = session.Model.Game!;
            for (var turn = 0; turn < 60 && game.State == GameStates.Incomplete; turn++)
            {
                // About one turn in five tries a power-up, which does nothing while it is blocked.
                // If the player finds no tile to choose, the turn only waits.
                if (random.Next(5) == 0) session.UsePowerUp(PowerUpConstants.PowerUps[random.Next(PowerUpConstants.PowerUps.Count)]);
                else if (TestPlayer.Choose(game) is { } tile) session.Tap(tile);
                session.Advance(random.NextDouble() * 0.3);
            }

            // Lets the last movements end before the places are compared.
            session.Advance(3);
            // The pattern binds tighter than the comparison, so input must be locked if the game
            // has ended and free if it has not.
            Assert.True(session.IsLocked == game.State is not GameStates.Incomplete, $"Level {level.Id} is locked.");
            Assert.True(session.AreTilesInPlace, $"Level {level.Id} is in disorder.");
        }
    }
}
