namespace Tiles;

/// <summary>How many tiles of a layout carry one icon.</summary>
public sealed class TileIcon(int id, int count = 0)
{
    /// <summary>The icon of a tile that shows none.</summary>
    public const int None = -1;

    public int Id { get; } = id;
    public int Count { get; set; } = count;
}
