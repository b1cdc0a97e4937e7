/*
 * Holds teleporting details as text, null until set, for LevelTypesData to carry.
 */
namespace Tiles;

public sealed class TeleportingTilesStateData
{
    public string? TeleportingMode { get; set; }

    public string? TeleportingTilesAtTheStart { get; set; }

    public string? TeleportingTilesCleared { get; set; }
}
