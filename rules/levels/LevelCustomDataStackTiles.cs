using Engine;

namespace Tiles;

/// <summary>The stacks of a level: for each stack cell the letters of its tiles, the top one first.</summary>
public sealed class LevelCustomDataStackTiles
{
    public Dictionary<Int3, char[]> StacksByCellPosition { get; } = [];

    public char[]? GetStackedTileTypesOnCellPosition(Int3 cellPosition) =>
        StacksByCellPosition.GetValueOrDefault(cellPosition);
}
