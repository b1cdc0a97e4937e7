using System.Numerics;

namespace Tiles;

/// <summary>How large the tiles are and how far apart they lie, in canvas units.</summary>
public sealed record TileViewSettings
{
    public Vector3 TileDimensions { get; init; } = new(126, 140, 40);

    /// <summary>The gap to the neighbours and, in z, to the next layer.</summary>
    public Vector3 TileSpacing { get; init; } = new(2, 2, 10);

    public Vector3 BoardCenterPoint { get; init; } = new(0, 120, 0);
    public float TileScaleCoefficientNormal { get; init; } = 1;
    public float TileScaleCoefficientBig { get; init; } = 1.15f;
    public float TileScaleCoefficientBigger { get; init; } = 1.3f;
    public Vector3 OffsetPerStackDepth { get; init; } = new(0, 0.2f, 30);

    public float GetTileScaleCoefficientBySize(TileSize size) => size switch
    {
        TileSize.Bigger => TileScaleCoefficientBigger,
        TileSize.Big => TileScaleCoefficientBig,
        _ => TileScaleCoefficientNormal,
    };

    public Vector3 GetStackOffset(int depth) => OffsetPerStackDepth * depth;
}
