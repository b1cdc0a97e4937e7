using Engine;

namespace Tiles;

/// <summary>The teleporting state of one game.</summary>
public sealed class TeleportingTiles(TeleportingTilesSchema schema)
{
    public event Action? TeleportRequested;

    /// <summary>The player's taps since the last teleport.</summary>
    public int TapsCount { get; private set; }

    /// <summary>The cells of the teleporting tiles in the level's order; null for a level that lists none.</summary>
    public IReadOnlyList<Int3>? OrderedPositions { get; set; }

    public string? TeleportingMode => schema.Mode;
    public bool IsRandomMode => schema.IsRandomMode;

    public void IncrementTapsCount()
    {
        if (++TapsCount < schema.TapCountToTeleport) return;
        TapsCount = 0;
        TeleportRequested?.Invoke();
    }
}
