/*
 * Translates events into blocks: Used sets one and OnCompleted releases it, and the start and end
 * of teleporting do the same for the power-ups and the teleporting tiles. Each power-up blocks
 * under a reason of its own, which keeps overlapping causes apart. The constructor wires
 * everything up, and a stopped game releases all of these blocks together.
 */
namespace Tiles;

/// <summary>Locks all power-ups while one of them runs, and while tiles teleport.</summary>
public sealed class GameCooldowns
{
    const string BlockReasonTeleporting = "teleporting_tiles";

    readonly Blocks blocks;

    public GameCooldowns(PowerUpsProvider powerUpsProvider, Blocks blocks, GameEvents gameEvents, IGameProcess gameProcess)
    {
        this.blocks = blocks;
        foreach (var powerUp in powerUpsProvider.AllPowerUps)
        {
            powerUp.Used += () => OnUsed(powerUp.Type);
            powerUp.OnCompleted += () => OnCompleted(powerUp.Type);
        }

        gameEvents.BoardTeleporting += _ => SetTeleporting(true);
        gameEvents.TileAnimationCompleteTeleporting += () => SetTeleporting(false);
        gameProcess.GameStopped += _ => ReleaseAll();
    }

    void OnUsed(string powerUp)
    {
        // Only setting the block is skipped. Completion still clears it, so turning the switch on
        // while magic match runs leaves no block behind.
        if (powerUp == PowerUpConstants.PowerUpMagicMatch && TileGameConfig.DisableMagicMatchCooldown) return;
        SetCooldown(powerUp, true);
    }

    void OnCompleted(string powerUp) => SetCooldown(powerUp, false);

    /// <summary>The animations of a game that is left never complete.</summary>
    void ReleaseAll()
    {
        // Clears each reason without asking whether it is set.
        foreach (var id in PowerUpConstants.PowerUps) SetCooldown(id, false);
        SetTeleporting(false);
    }

    void SetCooldown(string powerUp, bool isBlocked)
    {
        blocks.PowerUpBlocks.SetPowerUpsBlocked(isBlocked, $"cooldown_{powerUp}");
        // Shuffle locks the tiles as well, through AllTilesBlock. SetTeleporting uses the same
        // reason, but on the block of a single tile type.
        if (powerUp == PowerUpConstants.PowerUpShuffle) blocks.TileInputBlocks.AllTilesBlock.SetBlocked(BlockReasonTeleporting, isBlocked);
    }

    void SetTeleporting(bool isBlocked)
    {
        blocks.PowerUpBlocks.SetPowerUpsBlocked(isBlocked, BlockReasonTeleporting);
        blocks.TileInputBlocks.GetTileTypeBlock(TileType.Teleporting)!.SetBlocked(BlockReasonTeleporting, isBlocked);
    }
}
