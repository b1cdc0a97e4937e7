/*
 * Turns cells into world positions and back. Each recalculation finds the middle of the occupied
 * cells and moves the starts of even and odd layers so that this middle falls on the board's
 * centre; later lookups only add whole cell steps to those starts. A board or level must therefore
 * be passed in before its positions are read.
 */
using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Lays the cells out on a flat board. Odd layers are shifted by half a tile to the right and up.</summary>
public class FixedSizeTileWorldPositionProvider : ITileWorldPositionProviderBoard
{
    /// <summary>The cells of the largest board; smaller ones are centred in it.</summary>
    static readonly Vector2 Frame = new(8, 10);

    readonly TileViewSettings tileViewSettings;

    /// <summary>The middle of the cell (0, 0) of odd and of even layers.</summary>
    Vector3 startOdd;
    Vector3 startEven;

    /// <summary>From one cell to the next.</summary>
    Vector3 tileTotalSizeWorld;

    public FixedSizeTileWorldPositionProvider(TileViewSettings tileViewSettings)
    {
        this.tileViewSettings = tileViewSettings;
        // Reads the settings, so they must be assigned before. Without an offset, cell (0, 0) lies
        // at the lower left of the frame.
        InitSizesAndPositions(Vector3.Zero, Tiles.TileSize.Normal);
    }

    public event Action? SizesAndPositionsChanged;

    public Vector3 TileSize => Vector3.One;
    public virtual Quaternion TileRotation => Quaternion.Identity;
    protected Vector3 BoardCenterPoint => tileViewSettings.BoardCenterPoint;

    public virtual Vector3 GetWorldPosition(Vector4Int position) =>
        StartOf(position.Z) + tileViewSettings.GetStackOffset(position.W)
            + tileTotalSizeWorld * new Vector3(position.X, position.Y, -position.Z);

    public Int3 GetLayerPosition(Vector3 worldPosition, int layer)
    {
        var size = tileViewSettings.TileDimensions;
        // Starts are middles, not edges: at a width of 106, a point 53 right of the middle still
        // gives 0, and 54 gives 1.
        var cell = (worldPosition - StartOf(layer) - size / 2) / size;
        return new((int)MathF.Ceiling(cell.X), (int)MathF.Ceiling(cell.Y), layer);
    }

    public void RecalculatePositionsForBoard(IBoard board) =>
        InitSizesAndPositions(
            OffsetToMiddle(board.Where(tile => tile.AffectsLevelBoundingBox).Select(tile => (Int3)tile.Position)), board.TileSize);

    public void RecalculatePositionsForLevel(Level level) =>
        InitSizesAndPositions(
            OffsetToMiddle(level.Layers.SelectMany(layer => layer.Cells).Where(cell => cell.HasAnyTile).Select(cell => cell.Position)),
            Tiles.TileSize.Normal);

    Vector3 StartOf(int layer) => layer % 2 == 0 ? startEven : startOdd;

    /// <summary>In cells.</summary>
    static Vector3 OffsetToMiddle(IEnumerable<Int3> cells)
    {
        // With no cells the two extremes cancel out to 0, and cell (0, 0) itself comes to the
        // middle.
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var cell in cells)
        {
            var place = new Vector2(cell.X, cell.Y) + new Vector2(cell.Z % 2 == 0 ? 0 : 0.5f);
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }

        return new((Frame - Vector2.One) / 2 - (min + max) / 2, 0);
    }

    void InitSizesAndPositions(Vector3 levelOffset, TileSize tileSize)
    {
        var size = tileViewSettings.TileDimensions * tileViewSettings.GetTileScaleCoefficientBySize(tileSize);
        var spacing = tileViewSettings.TileSpacing;
        tileTotalSizeWorld = size + spacing;

        var frame = new Vector3(Frame * new Vector2(size.X, size.Y) + (Frame - Vector2.One) * new Vector2(spacing.X, spacing.Y), 0);
        var half = new Vector3(size.X, size.Y, 0) / 2;
        // For tiles of 106 with gaps of 2 the frame is 862 wide, so without an offset column 0
        // lies at -431 + 53 = -378 and column 7 at 378.
        startEven = levelOffset * tileTotalSizeWorld with { Z = 1 } + BoardCenterPoint - frame / 2 + half;
        startOdd = startEven + half;
        // Comes last, so that listeners already read the new positions.
        SizesAndPositionsChanged?.Invoke();
    }
}
