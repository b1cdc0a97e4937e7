namespace Tiles;

/// <summary>
/// Which positions lie over each other. Odd layers are shifted by half a cell, so that a tile touches four
/// cells of the next layer and exactly one of the layer after it.
/// </summary>
public static class TilePositionProvider
{
    /// <summary>The four cells of the next lower layer. The layer is not checked: below layer 0 it is -1.</summary>
    public static void FillPositionsBelow(Vector4Int position, Span<Vector4Int> belowPositions) =>
        FillFootprint(position, position.Z - 1, belowPositions);

    /// <summary>The four cells of the next higher layer.</summary>
    public static void FillPositionsAbove(Vector4Int position, Span<Vector4Int> abovePositions) =>
        FillFootprint(position, position.Z + 1, abovePositions);

    /// <summary>All positions that a tile covers, on every layer under it. They have the tile's stack depth.</summary>
    public static void FillAllPositionsBelow(Vector4Int position, List<Vector4Int> belowPositions)
    {
        belowPositions.Clear();
        Span<Vector4Int> footprint = stackalloc Vector4Int[4];
        for (var layer = position.Z - 1; layer >= 0; layer -= 2)
        {
            FillFootprint(position, layer, footprint);
            foreach (var below in footprint) belowPositions.Add(below);
        }
        for (var layer = position.Z - 2; layer >= 0; layer -= 2)
            belowPositions.Add(position with { Z = layer });
    }

    static void FillFootprint(Vector4Int position, int layer, Span<Vector4Int> positions)
    {
        var (x, y, z, w) = position;
        if (z.IsEven())
        {
            positions[0] = new(x - 1, y, layer, w);
            positions[1] = new(x, y - 1, layer, w);
            positions[2] = new(x - 1, y - 1, layer, w);
            positions[3] = new(x, y, layer, w);
        }
        else
        {
            positions[0] = new(x, y, layer, w);
            positions[1] = new(x + 1, y, layer, w);
            positions[2] = new(x, y + 1, layer, w);
            positions[3] = new(x + 1, y + 1, layer, w);
        }
    }
}
