namespace Halvark.Corvel.Parlo.Maps.Navigation;

/// <summary>Gives out the tile that ranks first. Each tile knows its own slot, and the one in slot i ranks before those in 2i + 1 and 2i + 2.</summary>
public sealed class TileHeap(int size)
{
    Tile[] tiles = new Tile[size];

    public int Count { get; private set; }

    public void Add(Tile tile)
    {
        if (Count == tiles.Length) Array.Resize(ref tiles, Count * 2);
        Put(tile, Count++);
        UpdateTile(tile);
    }

    public Tile RemoveFirst()
    {
        var first = tiles[0];
        Count--;
        if (Count > 0) MoveDown(tiles[Count]);
        return first;
    }

    /// <summary>To be called when the tile's rank has improved.</summary>
    public void UpdateTile(Tile tile)
    {
        var slot = tile.HeapIndex;
        for (; slot > 0; slot = (slot - 1) / 2)
        {
            var parent = tiles[(slot - 1) / 2];
            if (tile.CompareTo(parent) <= 0) break;
            Put(parent, slot);
        }

        Put(tile, slot);
    }

    public bool Contains(Tile tile) => tile.HeapIndex < Count && tiles[tile.HeapIndex] == tile;

    /// <summary>Forgets the tiles, and they their search.</summary>
    public void Reset()
    {
        foreach (var tile in tiles.AsSpan(0, Count)) tile.Reset();
        Count = 0;
    }

    /// <summary>From the first slot to where it belongs.</summary>
    void MoveDown(Tile tile)
    {
        var slot = 0;
        for (var child = 1; child < Count; child = 2 * slot + 1)
        {
            if (child + 1 < Count && tiles[child].CompareTo(tiles[child + 1]) < 0) child++;
            if (tiles[child].CompareTo(tile) <= 0) break;
            Put(tiles[child], slot);
            slot = child;
        }

        Put(tile, slot);
    }

    void Put(Tile tile, int slot)
    {
        tiles[slot] = tile;
        tile.HeapIndex = slot;
    }
}
