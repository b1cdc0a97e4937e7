/*
 * Tests the effects that lie over a tile's face: the golden shell and the transform booster. While
 * such an effect covers a tile, the body of its face is disabled, and the tests follow when it is
 * enabled again. Changes start in the model or the view, time is advanced through the host, and
 * the outcome is read from the scene, the events of the view and the `LiveOpsDataChanged` reports.
 */
using System.Globalization;
using System.Numerics;

namespace Tiles.Tests;

public class TileOverlayTests
{
    /// <summary>A matched tile leaves before its shell has reached the counter.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_shell_of_a_golden_tile_flies_from_its_place_to_the_counter(bool leavesEarly)
    {
        using var table = new TileTable(GoldenGame);
        var view = table[0, 0, 0];
        // Kept apart from the view, because the tile is still examined after the view may have
        // been despawned.
        var tile = view.Tile!;
        var data = new List<string>();
        var arrivals = 0;
        table.Game.AppEvents.LiveOpsDataChanged += change => data.Add(string.Create(CultureInfo.InvariantCulture, $"{change.Key} {change.Value}"));
        view.Events.MoveToGoldenTilesCounterAnimationCompleted += () => arrivals++;
        Assert.False(Face(view).Body.Enabled);
        var shell = view.Object.Below<TileGoldenFXController>().Single();
        var place = shell.Object.WorldPosition;

        table.ToHand(view, 0);
        table.Host.Advance(1 / 60.0);
        // One frame into the flight the shell may be at most 5 units from where it sat, so it must
        // not jump when it leaves the tile.
        Assert.Equal(0, Vector3.Distance(place, shell.Object.WorldPosition), 5f);
        // The counts change when the tile is taken, long before the shell arrives.
        Assert.Equal(["golden_tiles_collected 1", "golden_tiles_remaining -1"], data);
        Assert.True(Face(view).Body.Enabled);
        Assert.Equal(Engine.Color.White, shell.WrapperRenderer.Color);
        table.Host.Advance(0.4);
        if (leavesEarly) table.Despawn(view);
        table.Host.Advance(0.3);
        // About 0.72 s after the tile was taken the shell is still on its way, even if its view
        // was despawned at about 0.42 s.
        Assert.Equal((0, true), (arrivals, shell.Object.IsShown));
        table.Host.Advance(1);
        Assert.Equal((1, false, false), (arrivals, tile.IsGoldenTile, shell.Object.IsShown));
    }

    [Fact]
    public void A_golden_shell_breaks_off_in_steps()
    {
        using var table = new TileTable(GoldenGame);
        var view = table[0, 0, 0];
        var data = new List<string>();
        table.Game.AppEvents.LiveOpsDataChanged += change => data.Add(string.Create(CultureInfo.InvariantCulture, $"{change.Key} {change.Value}"));

        view.Tile!.SetChippingPhase(1, shouldPlayChippingParticles: true);
        table.Host.Advance(1.1);
        // Phase 1 only chips the shell: the face stays hidden and no count changes.
        Assert.False(Face(view).Body.Enabled);
        Assert.Empty(data);

        view.Tile.SetChippingPhase(0, shouldPlayChippingParticles: false);
        // Phase 0 ends the golden state. It reports the tile as degraded, not as collected, and
        // the remaining count falls in both cases.
        Assert.Equal(["golden_tiles_degraded 1", "golden_tiles_remaining -1"], data);
        table.Host.Advance(1.1);
        Assert.True(Face(view).Body.Enabled);
        Assert.False(view.Tile.IsGoldenTile);
    }

    /// <summary>One edge of light runs over all golden tiles from the lower left to the upper right.</summary>
    [Theory]
    [InlineData(0, 0, 0.5f)]
    [InlineData(0, 1, 1)]
    [InlineData(0.5f, 0.2f, 0)]
    [InlineData(0.5f, 0.375f, 0.25f)]
    public void The_glint_depends_on_time_and_place(float time, float place, float glint) =>
        Assert.Equal(glint, TileGoldenFXController.GetShaderFinal(time, place));

    [Fact]
    public void A_transformed_tile_shows_its_new_icon_and_colour_when_its_animation_has_ended()
    {
        using var table = new TileTable("ABC");
        var view = table[1, 0, 0];
        var (before, light) = (Face(view).IconTexture, Face(view).Color);

        view.Tile!.TileIcon = TileTransformBoosterIconData.Id;
        table.Host.Advance(0.5);
        // The new icon id alone changes nothing on the face, however long it waits; the animation
        // has to bring it.
        Assert.Same(before, Face(view).IconTexture);

        var played = view.PlayTransformBoosterAnimation();
        Assert.False(Face(view).Body.Enabled);
        view.Tile.IsDarkened = true;
        // The overlay starts with the old icon, so the hidden face is replaced without a visible
        // change.
        Assert.Same(before, view.Object.Below<TileBoosterTransformFXController>().Single().IconRenderer.Sprite);
        table.Host.Complete(played, within: 2);
        Assert.NotSame(before, Face(view).IconTexture);
        Assert.True(Face(view).Body.Enabled);
        // The tile was darkened while its face was hidden, and the face must have caught up with
        // that colour by the end.
        Assert.NotEqual(light, Face(view).Color);
    }

    [Fact]
    public void A_transformation_ends_with_its_game()
    {
        using var table = new TileTable("ABC");
        var view = table[1, 0, 0];
        var played = view.PlayTransformBoosterAnimation();
        table.Host.Advance(0.1);

        table.Despawn(view);

        // The task ends as a success within `Despawn`, neither cancelled nor faulted, so whoever
        // awaits it can go on.
        Assert.True(played.IsCompletedSuccessfully);
        Assert.Empty(view.Object.Below<TileBoosterTransformFXController>());
    }

    static HeadlessGame GoldenGame()
    {
        var game = GameText.Read("ABC");
        game.Game.Board[new(0, 0, 0, 0)]!.SetGoldenTileEnabled(true);
        return game;
    }

    /// <summary>
    /// `Single` throws unless there is exactly one face below the view. The search takes in
    /// inactive objects, as the face may be hidden.
    /// </summary>
    static TileViewBodyFXController Face(BaseTileView view) => view.Object.Below<TileViewBodyFXController>(inactive: true).Single();
}
