/*
 * Checks that stopping a game in the middle of a teleport releases the block on teleporting tiles.
 */
namespace Tiles.Tests;

public class GameCooldownsTests
{
    [Fact]
    public void A_game_that_is_left_while_tiles_teleport_locks_nothing_in_the_next()
    {
        using var game = new PowerUpGame("aAb", levelType: LevelType.TeleportingTiles, change: level =>
        {
            level.TeleportingTilesSchema = new(1, TeleportingTilesSchema.NextModeName);
            level.CustomDataTeleportingTiles = new() { PositionsOrder = [new(0, 0, 0), new(2, 0, 0)] };
        });
        var block = game.Game.Blocks.TileInputBlocks.GetTileTypeBlock(TileType.Teleporting)!;
        // Animations are not completed after this move, so the teleport it sets off is still
        // running when the block is checked.
        game.Game.Game.MoveToHand(game.Game.Game.Board[new(1, 0, 0, 0)]!, ignoreTilesAbove: false, clickedByPlayer: true, moveImmediate: false);
        Assert.True(block.IsBlocked);

        game.Game.Stop();
        Assert.False(block.IsBlocked);
    }
}
