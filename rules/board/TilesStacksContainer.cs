/*
 * Finds the stack of a tile by its cell, which is its position without the depth, and passes
 * additions and removals on to it.
 */
using Engine;

namespace Tiles;

public sealed class TilesStacksContainer
{
    public Dictionary<Int3, TilesStack> Stacks { get; } = [];

    public void Initialize(IReadOnlyDictionary<Int3, char[]>? stacks)
    {
        if (stacks == null) return;
        // The number of tile types sets how many depths the stack can hold.
        foreach (var (cell, tileTypes) in stacks) Stacks.Add(cell, new(tileTypes.Length));
    }

    /// <summary>
    /// A tile whose cell has no stack is passed over and keeps its IsTopTileOnStack.
    /// </summary>
    public void Add(Tile tile) => Stacks.GetValueOrDefault((Int3)tile.Position)?.Add(tile);

    public void Remove(Tile tile) => Stacks.GetValueOrDefault((Int3)tile.Position)?.Remove(tile);
}
