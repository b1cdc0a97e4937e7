/*
 * Checks the deal that brings a level's tiles to their cells, using the `TileLayerController` of a
 * `TileTable`. Each test subscribes to `AnimationCompleted` before it starts the deal, since a
 * skipped deal reports within the call. Time passes only where a test advances the host.
 */
using System.Numerics;

namespace Tiles.Tests;

public class DealTests
{
    [Fact]
    public void The_layers_are_dealt_from_the_lowest_up_until_all_tiles_lie_in_their_cells()
    {
        using var table = new TileTable("AB\n-\nC");
        var completed = 0;
        table.Deal.AnimationCompleted += () => completed++;
        table.Deal.PlayAnimation();
        Assert.All(table.Views.Values, view => Assert.True(view.Object.WorldPosition.Y > 1000));

        table.Host.Advance(0.4);
        // At 0.4 s the tile of layer 0 is closer to its cell than the one of layer 1, so the lower
        // layer leads.
        Assert.True(Distance(table[0, 0, 0]) < Distance(table[0, 0, 1]));

        table.Host.Advance(0.7);
        Assert.Equal(1, completed);
        Assert.All(table.Views.Values, view => Assert.True(table.LiesInItsCell(view)));

        float Distance(BaseTileView view) => Vector3.Distance(view.Object.WorldPosition, table.CellOf(view));
    }

    [Fact]
    public void A_deal_that_is_cleared_reports_nothing()
    {
        using var table = new TileTable("AB");
        // The handler stays subscribed, so a completion in the 2 s after clearing would still
        // reach `Assert.Fail`.
        table.Deal.AnimationCompleted += () => Assert.Fail("The deal went on.");
        table.Deal.PlayAnimation();
        table.Host.Advance(0.5);
        table.Deal.ClearLayers();
        table.Host.Advance(2);
    }

    [Fact]
    public void A_skipped_deal_is_over_within_the_call()
    {
        using var table = new TileTable("AB");
        var completed = 0;
        table.Deal.AnimationCompleted += () => completed++;
        table.Deal.SkipAnimation = true;
        table.Deal.PlayAnimation();
        Assert.Equal(1, completed);
    }
}
