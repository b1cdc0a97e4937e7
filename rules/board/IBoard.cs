using Engine;

namespace Tiles;

/// <summary>The tiles of a game that have not left it yet, walked from the top layer down.</summary>
public interface IBoard : IEnumerable<Tile>
{
    event Action? Regenerated;
    event Action? Teleporting;

    /// <summary>The layers from the bottom up. A layer stays when its last tile has left.</summary>
    IReadOnlyList<BoardLayer> Tiles { get; }

    bool IsEmpty { get; }
    int TilesCount { get; }

    /// <summary>The icons that the board was built with.</summary>
    List<TileIcon> InitialTileIcons { get; set; }

    int InitialTileIconsCount { get; }
    int Seed { get; set; }

    /// <summary>The seed comes from a fixed list and was not drawn freely.</summary>
    bool IsSeedRestricted { get; set; }

    TileSize TileSize { get; set; }

    /// <summary>Width and height of the layout in cells.</summary>
    Int2 Dimensions { get; set; }

    int LayerCount { get; }

    Tile? this[Vector4Int position] { get; }

    void InitializeStacks(IReadOnlyDictionary<Int3, char[]>? stacks);

    /// <summary>Lays a tile on the board. It must not come to lie under others.</summary>
    void AddTile(Tile tile);

    void RemoveTile(Tile tile);
    void ClearTiles();
    void MarkAsRegenerated();
    void InvokeTeleportation();

    /// <summary>Works out anew which tiles are covered, after tiles were added under others.</summary>
    void RecalculateAllTilesAbove();

    BoardLayer? GetTilesOfLayer(int layer);

    /// <summary>A random tile of a random layer that passes the filter, or null when none does.</summary>
    Tile? GetRandomTile(Random? rand = null, Predicate<Tile>? filter = null);

    IEnumerable<Tile> IterateFromTopToBottom(Predicate<Tile>? filter = null);
}
