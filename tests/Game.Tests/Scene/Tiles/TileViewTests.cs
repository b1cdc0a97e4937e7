/*
 * Tests tile views in motion and under the pointer, on a `TileTable`. `Listen` turns the events of
 * a view into a list of words, so a test can compare what was reported, how often and in which
 * order. The usual path is to listen, start a movement or press, advance the host, and compare the
 * list with the place and state of the view. The times chosen lie shortly before or after an
 * animation should end, so a changed duration can break a test.
 */
using System.Numerics;
using Engine;

namespace Tiles.Tests;

public class TileViewTests
{
    const string ThreeTiles = "ABC";

    [Fact]
    public void A_tile_counts_as_in_the_hand_once_it_has_landed()
    {
        using var table = new TileTable(ThreeTiles);
        var view = table[0, 0, 0];
        var reports = Listen(view);

        table.ToHand(view, 2);
        // The flight ends between 0.25 s and 0.35 s: before that nothing is reported, and after it
        // the view lies exactly in its slot.
        table.Host.Advance(0.25);
        Assert.Empty(reports);
        Assert.False(view.IsViewInHand);

        table.Host.Advance(0.1);
        Assert.Equal(["in hand"], reports);
        Assert.True(view.IsViewInHand);
        Assert.Equal(table.Hand.GetSlotPosition(2), view.Object.WorldPosition);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.1)]
    public void A_tile_that_is_taken_back_in_flight_never_arrives_in_the_hand(double flight)
    {
        using var table = new TileTable(ThreeTiles);
        var view = table[0, 0, 0];
        var reports = Listen(view);

        table.ToHand(view, 0);
        table.Host.Advance(flight);
        // The new movement has to replace the one in flight. With a flight of 0 both are started
        // without any time between them.
        table.ToBoard(view);
        table.Host.Advance(1);

        // If the first flight went on, "in hand" would be in the list as well.
        Assert.Equal(["on board"], reports);
        Assert.False(view.IsViewInHand);
        Assert.True(table.LiesInItsCell(view));
    }

    [Fact]
    public void A_tile_can_be_shuffled_in_the_frame_in_which_it_appears()
    {
        using var table = new TileTable(ThreeTiles);
        var view = table[1, 0, 0];
        var reports = Listen(view);

        // No time is advanced after the views were spawned, so the shuffle must not depend on an
        // earlier frame.
        table.Shuffle();
        table.Host.Advance(1);

        Assert.Equal(["middle of shuffle", "shuffled"], reports);
        Assert.True(table.LiesInItsCell(view));
        // A quaternion and its negative stand for the same rotation, hence the absolute value;
        // close to 1 means that both rotations agree.
        Assert.True(MathF.Abs(Quaternion.Dot(view.BoardRotation, view.Object.WorldRotation)) > 0.9999f);
    }

    [Fact]
    public void Each_tile_of_a_matched_set_reports_once()
    {
        using var table = new TileTable(ThreeTiles);
        var views = table.Views.Values.ToList();
        var reports = views.ConvertAll(Listen);
        for (var i = 0; i < 3; i++) table.ToHand(views[i], i);
        table.Host.Advance(0.4);
        // Drops the "in hand" reports of the flights, so that only those of the match are
        // compared.
        reports.ForEach(list => list.Clear());

        for (var i = 0; i < 3; i++) views[i].PlayMatchAnimation(i);
        table.Host.Advance(1);
        Assert.All(reports, list => Assert.Equal(["matched"], list));
    }

    [Fact]
    public void The_tiles_of_a_magic_match_gather_before_they_fall_into_the_hand()
    {
        using var powers = new PowerUpGame("AAABBB");
        // The table shows the game that `powers` made, so the booster acts on the tiles seen here.
        // It is declared second and therefore disposed first.
        using var table = new TileTable(() => powers.Game, null, powers.MagicMatch);
        var moved = new List<BaseTileView>();
        foreach (var (tile, view) in table.Views)
        {
            tile.StateChanged += _ =>
            {
                if (tile.State != TileStates.InHand) return;
                // The count is read before the view is added, so the three tiles get slots 0, 1
                // and 2 in the order in which they reach the hand.
                table.Fly(view, moved.Count);
                moved.Add(view);
            };
        }

        Assert.True(powers.MagicMatch.UseForFree());
        table.Host.Advance(0.45);
        // At 0.45 s the tiles stand in a row, 220 units apart, and have not yet gone to their
        // slots.
        Assert.Equal(
            [new(-220, -180, -8000), new(0, -180, -8000), new(220, -180, -8000)], moved.Select(view => view.Object.WorldPosition), Near);

        table.Host.Advance(0.3);
        Assert.All(moved, view => Assert.True(view.IsViewInHand));
        Assert.Equal(Enumerable.Range(0, 3).Select(table.Hand.GetSlotPosition), moved.Select(view => view.Object.WorldPosition), Near);

        static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.1f;
    }

    [Fact]
    public void Only_a_teleporting_tile_hops()
    {
        // The classic view answers a teleport with a logged "unhandled MovementType", so the host
        // is told to expect exceptions.
        using var table = new TileTable("Aa", options: new() { ExpectsExceptions = true });
        var (classic, jumping) = (table[0, 0, 0], table[1, 0, 0]);
        var (ofClassic, ofJumping) = (Listen(classic), Listen(jumping));

        foreach (var view in new[] { classic, jumping }) view.Move(TileViewMovementType.Teleport, new(100, 200, 0), false);
        table.Host.Advance(1.2);

        // The classic view still reports an end to the movement, but as an ordinary arrival on the
        // board.
        Assert.Equal(["on board"], ofClassic);
        Assert.Equal(["teleported"], ofJumping);
        Assert.Equal(new(100, 200, 0), jumping.Object.WorldPosition);
        Assert.Contains(table.Host.Log, line => line.Text.Contains("unhandled MovementType"));
    }

    [Fact]
    public void A_view_that_comes_back_from_its_pool_knows_nothing_of_its_last_tile()
    {
        using var table = new TileTable(ThreeTiles);
        var view = table[0, 0, 0];
        var tile = view.Tile!;
        var reports = Listen(view);
        table.ToHand(view, 0);
        table.Host.Advance(0.1);

        // Despawned in mid-flight, so the pool takes back a view with a movement still running.
        table.Despawn(view);
        var next = table.Spawn(table[1, 0, 0].Tile!);
        // The old tile changes after its view has gone to another tile. The view must no longer
        // follow it and has to stay white.
        tile.IsDarkened = true;
        table.Host.Advance(1);

        Assert.Same(view, next);
        Assert.Empty(reports);
        Assert.False(next.IsViewInHand);
        Assert.Equal(Color.White, next.Object.Below<TileViewBodyFXController>().Single().Color);
        Assert.DoesNotContain(next.Object.Below<Animator>(), animator => animator.Enabled);
    }

    [Fact]
    public void A_lesson_darkens_tiles_without_a_flash()
    {
        using var table = new TileTable(ThreeTiles);
        var face = table[0, 0, 0].Object.Below<TileViewBodyFXController>().Single();
        table[0, 0, 0].Tile!.IsDarkened = true;
        table.Host.Advance(0.1);
        var between = face.Color.R;
        table.Host.Advance(0.2);
        // After 0.1 s the red value lies between the full 1 and its final level, at least 0.05
        // from either, so the colour fades and doesn't jump.
        Assert.InRange(between, face.Color.R + 0.05f, 0.95f);

        table[0, 0, 0].Tile!.IsDarkened = false;
        table.Host.Advance(0.3);
        Assert.Equal(Color.White, face.Color);
    }

    [Fact]
    public void Only_a_free_tile_can_be_pressed()
    {
        using var table = new TileTable(".....\n.AB..\n-\n.....\n.C...");
        var (covered, free) = (table[1, 1, 0], table[1, 1, 1]);
        var (ofCovered, ofFree) = (Listen(covered), Listen(free));

        // The upper tile is shifted by half a cell to the right and up. A press 50 units left of
        // and below the centre therefore meets the open corner of the covered tile, which must
        // still stay silent.
        Click(table, covered, new(-50, -50, 0));
        Click(table, free);
        Assert.Empty(ofCovered);
        Assert.Equal(["down", "up", "click"], ofFree);

        ofFree.Clear();
        table.Game.Blocks.TileInputBlocks.AllTilesBlock.Block("test");
        Click(table, free);
        // Lifted before the next click, so that the block on the tile alone has to stop it.
        table.Game.Blocks.TileInputBlocks.AllTilesBlock.Clear();
        free.Tile!.Block("test");
        Click(table, free);
        Assert.Empty(ofFree);

        table.ToHand(free, 0);
        table.Host.Advance(0.4);
        // With the upper tile in the hand the lower one is free, and a press on its centre now
        // counts.
        Click(table, covered);
        Assert.Equal(["down", "up", "click"], ofCovered);
    }

    [Fact]
    public void A_tile_answers_in_the_frame_of_the_press()
    {
        using var table = new TileTable(ThreeTiles);
        var view = table[0, 0, 0];
        table.Host.Advance(0.1);
        table.Host.Press(table.Camera.ToScreen(view.Object.WorldPosition));
        table.Host.Frame(1 / 60.0);
        // A single frame after the press the body must already have grown by more than 2 percent.
        Assert.True(view.Object.Below<TileViewBodyAnimator>().Single().Body.Scale.X > 1.02f);
    }

    /// <summary>All other tiles stay blocked while one is selected.</summary>
    [Fact]
    public void A_press_always_ends()
    {
        using var table = new TileTable(ThreeTiles);
        var (blocked, unfocused, despawned) = (table[0, 0, 0], table[1, 0, 0], table[2, 0, 0]);

        // Released while blocked: the press gets its "up", but no "click".
        EndsWith(blocked, () =>
        {
            table.Game.Blocks.TileInputBlocks.AllTilesBlock.Block("test");
            table.Host.Release();
        });
        // Without this the next tile would ignore its press and report nothing.
        table.Game.Blocks.TileInputBlocks.AllTilesBlock.Clear();
        // This press and the next end without a release: one when the window loses focus, the
        // other when the view goes back to its pool.
        EndsWith(unfocused, () => table.Host.Focus(false));
        EndsWith(despawned, () => table.Despawn(despawned));

        void EndsWith(BaseTileView view, Action end)
        {
            var reports = Listen(view);
            table.Host.Press(table.Camera.ToScreen(view.Object.WorldPosition));
            table.Host.Advance(0.05);
            end();
            table.Host.Advance(0.05);
            Assert.Equal(["down", "up"], reports);
        }
    }

    [Fact]
    public void Tiles_at_rest_cost_nothing()
    {
        var row = new string('A', 8);
        var layer = string.Join('\n', Enumerable.Repeat(row, 9));
        using var table = new TileTable(
            () => GameText.Read($"{layer}\n-\n{layer}\n-\n{layer}", change: level => level.LevelDetails.TileIconsCount.Value = 12));
        // Gives the views a second to settle, so that work done at the start isn't measured below.
        table.Host.Advance(1);
        // Three layers of 8 * 9 tiles make 216, well above the limit.
        Assert.True(table.Views.Count > 180);
        Assert.DoesNotContain(table.Views.Values, view => view.Object.Below<Animator>().Any(animator => animator.Enabled));

        // A hundred frames with nothing moving must not allocate any memory.
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 100; i++) table.Host.Frame(1 / 60.0);
        }));
    }

    /// <summary>
    /// The offset is in world units from the centre of the view. Time passes after the press and
    /// after the release, so the host can handle each of them before the test reads the reports.
    /// </summary>
    static void Click(TileTable table, BaseTileView view, Vector3 offset = default)
    {
        table.Host.Press(table.Camera.ToScreen(view.Object.WorldPosition + offset));
        table.Host.Advance(0.05);
        table.Host.Release();
        table.Host.Advance(0.05);
    }

    /// <summary>
    /// Call it before the action under test, as earlier events are lost. The handlers are never
    /// removed, so the list goes on filling until the test ends or clears it.
    /// </summary>
    static List<string> Listen(BaseTileView view)
    {
        var reports = new List<string>();
        view.Events.PointerDown += _ => reports.Add("down");
        view.Events.PointerUp += _ => reports.Add("up");
        view.Events.Click += _ => reports.Add("click");
        view.Events.MoveToHandAnimationCompleted += _ => reports.Add("in hand");
        view.Events.MoveToBoardAnimationCompleted += _ => reports.Add("on board");
        view.Events.MatchAnimationCompleted += _ => reports.Add("matched");
        view.Events.MidShuffleAnimation += _ => reports.Add("middle of shuffle");
        view.Events.ShuffleAnimationCompleted += _ => reports.Add("shuffled");
        view.Events.TeleportingAnimationCompleted += _ => reports.Add("teleported");
        return reports;
    }
}
