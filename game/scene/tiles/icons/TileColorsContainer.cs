using Engine;

namespace Tiles;

/// <summary>The tints of tiles that cannot be taken.</summary>
public sealed record TileColorsContainer
{
    /// <summary>For covered tiles. The alpha tells how strongly it tints, as for the next one.</summary>
    public Color BlockedColor { get; init; } = Color.Parse("#A39CBA");

    public Color TutorialBlockedColor { get; init; } = Color.Parse("#8C85A6");
    public Color TeleportingTileBlockedColor { get; init; } = Color.Parse("#A39CBA");
}
