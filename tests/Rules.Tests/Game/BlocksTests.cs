/*
 * Checks how blocks are held and released by reason, and how one call blocks the power-ups with an
 * exception. A block stays on while a reason or a hold is left.
 */
namespace Tiles.Tests;

public class BlocksTests
{
    [Fact]
    public void A_block_holds_until_its_last_reason_is_gone()
    {
        var block = new CommonBlock();
        var states = new List<bool>();
        block.BlockedStatusUpdated += states.Add;
        block.Block("a");
        block.Block("a");
        block.Block("b");
        // One Unblock undoes both calls for "a"; "b" still holds the block.
        block.Unblock("a");
        block.Unblock("b");
        Assert.Equal([true, true, true, true, false], states);

        block.Block("a");
        block.Clear();
        Assert.False(block.IsBlocked);
        // Block and Clear add one event together, after five before.
        Assert.Equal(6, states.Count);

        // Unlike plain reasons, two holds with one name count apart, and a second Dispose of the
        // same hold releases nothing more.
        var (first, second) = (block.Hold("a"), block.Hold("a"));
        first.Dispose();
        first.Dispose();
        Assert.True(block.IsBlocked);
        second.Dispose();
        Assert.False(block.IsBlocked);
    }

    [Fact]
    public void Power_ups_are_blocked_but_for_one()
    {
        var blocks = new PowerUpBlocks();
        blocks.SetPowerUpsBlocked(true, "test", PowerUpConstants.PowerUpShuffle);
        Assert.Equal([true, false, true], PowerUpConstants.PowerUps.Select(id => blocks.GetPowerUpBlock(id)!.IsBlocked));
        Assert.Null(blocks.GetPowerUpBlock("booster_transform"));
    }
}
