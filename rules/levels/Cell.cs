/*
 * Holds the state of one square and reports real changes only, while HasTileBelow is merely stored
 * here and worked out by Level, which knows the layers.
 */
using Engine;

namespace Tiles;

/// <summary>One square of a layer's grid.</summary>
public sealed class Cell(Int3 position)
{
    public event Action<char, Cell>? TileTypeChanged;
    public event Action<Cell>? HasTileBelowChanged;

    public Int3 Position { get; set; } = position;

    public char TileType
    {
        get;
        set
        {
            if (value == field) return;
            var oldType = field;
            field = value;
            // The new letter is already stored, so listeners get the old one as an argument.
            TileTypeChanged?.Invoke(oldType, this);
        }
    } = Tiles.TileType.Empty;

    public bool HasTileBelow
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            HasTileBelowChanged?.Invoke(this);
        }
    }

    public bool HasAnyTile => TileType != Tiles.TileType.Empty;
}
