namespace Tiles;

/// <summary>What a board is built from: where tiles lie, and how many of them carry each icon.</summary>
public sealed class LevelLayout
{
    public bool IsTutorial { get; set; }
    public List<(Vector4Int position, char tileType)> TilePositions { get; init; } = [];
    public List<TileIcon> TileIcons { get; init; } = [];
}
