using System.Collections;

namespace Tiles;

/// <summary>
/// The tiles of one layer by position. Seeded choices walk over them, so their order is fixed: a tile that
/// leaves frees its place, and the next one to come takes the place that was freed last.
/// </summary>
public sealed class BoardLayer : IReadOnlyCollection<Tile>
{
    readonly Dictionary<Vector4Int, int> places = [];
    readonly List<Tile?> tiles = [];
    readonly Stack<int> freePlaces = [];

    public int Count => places.Count;

    public Tile? this[Vector4Int position] => places.TryGetValue(position, out var place) ? tiles[place] : null;

    public bool TryAdd(Tile tile)
    {
        var isReused = freePlaces.TryPeek(out var place);
        if (!isReused) place = tiles.Count;
        if (!places.TryAdd(tile.Position, place)) return false;
        if (isReused) tiles[freePlaces.Pop()] = tile;
        else tiles.Add(tile);
        return true;
    }

    public bool Remove(Vector4Int position)
    {
        if (!places.Remove(position, out var place)) return false;
        tiles[place] = null;
        freePlaces.Push(place);
        return true;
    }

    public void Clear()
    {
        places.Clear();
        tiles.Clear();
        freePlaces.Clear();
    }

    public Enumerator GetEnumerator() => new(tiles);

    IEnumerator<Tile> IEnumerable<Tile>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>A value, so that the walks of every move leave no garbage.</summary>
    public struct Enumerator(List<Tile?> tiles) : IEnumerator<Tile>
    {
        int next;

        public Tile Current { get; private set; } = null!;

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (next < tiles.Count)
            {
                if (tiles[next++] is not { } tile) continue;
                Current = tile;
                return true;
            }
            return false;
        }

        public void Reset() => next = 0;

        public readonly void Dispose() { }
    }
}
