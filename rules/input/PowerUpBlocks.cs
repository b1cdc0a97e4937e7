/*
 * Keeps one block for each id in PowerUpConstants.PowerUps, to be looked up singly or switched
 * together; an unknown id is logged and gives null.
 */
using Engine;

namespace Tiles;

public sealed class PowerUpBlocks
{
    readonly Dictionary<string, CommonBlock> powerUpBlocks = PowerUpConstants.PowerUps.ToDictionary(id => id, _ => new CommonBlock());

    public bool IsAnyBlocked => powerUpBlocks.Values.Any(block => block.IsBlocked);

    public CommonBlock? GetPowerUpBlock(string powerUp)
    {
        if (powerUpBlocks.TryGetValue(powerUp, out var block)) return block;
        Log.Error($"There is no power up block for power up {powerUp}");
        return null;
    }

    public void Clear()
    {
        foreach (var block in powerUpBlocks.Values) block.Clear();
    }

    /// <summary>
    /// The exception is skipped, not set the other way, so it keeps its state. Unblocking needs the
    /// reason that was used for blocking.
    /// </summary>
    public void SetPowerUpsBlocked(bool isBlocked, string reason, string? powerUpException = null)
    {
        foreach (var (powerUp, block) in powerUpBlocks)
        {
            if (powerUp != powerUpException) block.SetBlocked(reason, isBlocked);
        }
    }
}
