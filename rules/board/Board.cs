/*
 * Holds the tiles in layers by position and keeps each tile informed of those lying above it.
 * AddTile and RemoveTile change the layer, TilesCount, the marks on the tiles below and the stacks
 * container together, so a tile shouldn't enter or leave a layer by another way. Walks go from the
 * top layer down, and within a layer in the fixed order of BoardLayer.
 */
using System.Collections;
using Engine;

namespace Tiles;

public sealed class Board : IBoard
{
    /// <summary>
    /// The index is the Z of the positions. Layers stay when they become empty, so LayerCount can
    /// include empty ones.
    /// </summary>
    readonly List<BoardLayer> layers = [];
    readonly TilesStacksContainer tilesStacksContainer = new();
    /// <summary>
    /// A scratch list for SetTilesAboveInAllBelowTiles, kept so that a move needs no new one.
    /// </summary>
    readonly List<Vector4Int> belowPositions = [];

    public event Action? Regenerated;
    public event Action? Teleporting;

    public IReadOnlyList<BoardLayer> Tiles => layers;
    public bool IsEmpty => TilesCount == 0;
    public int TilesCount { get; private set; }
    public List<TileIcon> InitialTileIcons { get; set; } = [];
    public int InitialTileIconsCount => InitialTileIcons.Count;
    public int Seed { get; set; }
    public bool IsSeedRestricted { get; set; }
    public TileSize TileSize { get; set; }
    public Int2 Dimensions { get; set; }
    public int LayerCount => layers.Count;

    /// <summary>
    /// Null both for a layer that doesn't exist and for a free position.
    /// </summary>
    public Tile? this[Vector4Int position] => GetTilesOfLayer(position.Z)?[position];

    public void InitializeStacks(IReadOnlyDictionary<Int3, char[]>? stacks) => tilesStacksContainer.Initialize(stacks);

    public void AddTile(Tile tile)
    {
        var layer = tile.Position.Z;
        if (layer < 0)
        {
            Log.Error($"It's not possible to get tiles of layer {layer}");
            return;
        }
        while (layers.Count <= layer) layers.Add(new());
        // Comes before the other changes, so a refused tile leaves the count, its state and the
        // marks as they were.
        if (!layers[layer].TryAdd(tile))
        {
            Log.Error($"There already is a tile at position {tile.Position}. It's not possible to add one more.");
            return;
        }
        TilesCount++;
        tile.State = TileStates.OnBoard;
        SetTilesAboveInAllBelowTiles(tile.Position, hasTileAbove: true);
        tilesStacksContainer.Add(tile);
    }

    public void RemoveTile(Tile tile)
    {
        // Comparing with true catches both a missing layer (null) and a position without a tile
        // (false).
        if (GetTilesOfLayer(tile.Position.Z)?.Remove(tile.Position) != true)
        {
            Log.Error($"It's not possible to remove tile at {tile.Position}. There is no tile.");
            return;
        }
        TilesCount--;
        SetTilesAboveInAllBelowTiles(tile.Position, hasTileAbove: false);
        tilesStacksContainer.Remove(tile);
    }

    public void ClearTiles()
    {
        foreach (var layer in layers)
        {
            foreach (var tile in layer) tile.Reset();
            layer.Clear();
        }
        TilesCount = 0;
    }

    public void MarkAsRegenerated() => Regenerated?.Invoke();

    public void InvokeTeleportation() => Teleporting?.Invoke();

    /// <summary>
    /// Rebuilds the marks from the positions alone, whatever order the tiles came in: they are
    /// wiped first, then each tile reports itself to those below.
    /// </summary>
    public void RecalculateAllTilesAbove()
    {
        foreach (var layer in layers)
        {
            foreach (var tile in layer) tile.ClearTilesAbove();
        }
        foreach (var layer in layers)
        {
            foreach (var tile in layer) SetTilesAboveInAllBelowTiles(tile.Position, hasTileAbove: true);
        }
    }

    public BoardLayer? GetTilesOfLayer(int layer) => layer >= 0 && layer < layers.Count ? layers[layer] : null;

    public Tile? GetRandomTile(Random? rand = null, Predicate<Tile>? filter = null)
    {
        // Without a match the loop below would never end.
        if (!IterateFromTopToBottom(filter).Any()) return null;
        rand ??= App.Current.Random;
        while (true)
        {
            // Draws a layer, then a tile in it, and starts again if the layer is empty or the
            // filter refuses. Layers, not tiles, are equally likely: without a filter, a tile
            // alone in its layer beside a layer of nine comes up half of the time. Each retry uses
            // up further numbers of the generator, so a change here alters what a seed yields.
            var layer = layers[rand.Next(LayerCount)];
            if (layer.Count == 0) continue;
            var tile = layer.ElementAt(rand.Next(layer.Count));
            if (filter == null || filter(tile)) return tile;
        }
    }

    /// <summary>
    /// Runs lazily: the filter is asked as the caller advances, so Any stops at the first match.
    /// </summary>
    public IEnumerable<Tile> IterateFromTopToBottom(Predicate<Tile>? filter = null)
    {
        for (var i = layers.Count - 1; i >= 0; i--)
        {
            foreach (var tile in layers[i])
            {
                if (filter == null || filter(tile)) yield return tile;
            }
        }
    }

    public IEnumerator<Tile> GetEnumerator() => IterateFromTopToBottom().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    void SetTilesAboveInAllBelowTiles(Vector4Int position, bool hasTileAbove)
    {
        TilePositionProvider.FillAllPositionsBelow(position, belowPositions);
        foreach (var below in belowPositions)
        {
            // Positions below can be free or in no layer; those are skipped.
            if (this[below] is not { } tile) continue;
            if (hasTileAbove) tile.AddTileAbove(position);
            else tile.RemoveTileAbove(position);
        }
    }
}
