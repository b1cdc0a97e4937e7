using System.Numerics;

namespace Tiles;

/// <summary>
/// How large the tiles are and how far apart they lie, in canvas units. The largest board of each size just fits between
/// the goals and the hand bar.
/// </summary>
public sealed record TileViewSettings
{
    public Vector3 TileDimensions { get; init; } = new(106, 118, 34);

    /// <summary>The gap to the neighbours and, in z, to the next layer.</summary>
    public Vector3 TileSpacing { get; init; } = new(2, 2, 10);

    public Vector3 BoardCenterPoint { get; init; } = new(0, 150, 0);
    public float TileScaleCoefficientNormal { get; init; } = 1;
    public float TileScaleCoefficientBig { get; init; } = 1.1f;
    public float TileScaleCoefficientBigger { get; init; } = 1.24f;
    public Vector3 OffsetPerStackDepth { get; init; } = new(0, 0.2f, 30);

    public float GetTileScaleCoefficientBySize(TileSize size) => size switch
    {
        TileSize.Bigger => TileScaleCoefficientBigger,
        TileSize.Big => TileScaleCoefficientBig,
        _ => TileScaleCoefficientNormal,
    };

    public Vector3 GetStackOffset(int depth) => OffsetPerStackDepth * depth;
}
