/*
 * Picks the tint of a tile's face from its state and the colours of the container, where the first
 * rule that fits wins.
 */
using Engine;

namespace Tiles;

/// <summary>The tint of a tile's face.</summary>
public sealed class TileColorProvider(TileColorsContainer colorsContainer)
{
    public Color BlockedColor => colorsContainer.BlockedColor;
    public Color TutorialBlockedColor => colorsContainer.TutorialBlockedColor;
    public Color TeleportingTileBlockedColor => colorsContainer.TeleportingTileBlockedColor;

    public Color GetColor(Tile tile)
    {
        // Comes first, so that a tile moved by a magic match stays white even when darkened or
        // covered.
        if (tile.IsMovedByMagicMatch) return Color.White;
        if (tile.IsDarkened) return Blend(TutorialBlockedColor);
        var isFree = !tile.IsOnBoard || !tile.HasTilesAbove;
        if (tile.TileType == TileType.Teleporting) return isFree ? Color.White : TeleportingTileBlockedColor;
        return isFree && tile.IsTopTileOnStack ? Color.White : Blend(BlockedColor);
    }

    /// <summary>
    /// The alpha is the share of the tint: 0.25 gives three quarters white.
    /// </summary>
    static Color Blend(Color color) => Color.Mix(Color.White, color, Math.Clamp(color.A, 0, 1));
}
