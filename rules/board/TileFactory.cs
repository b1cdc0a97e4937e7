namespace Tiles;

/// <summary>Makes the tiles of a scene, which all follow the same moves counter.</summary>
public sealed class TileFactory(MovesCounter movesCounter)
{
    public Tile Create(Vector4Int tilePosition, int tileIconId, char tileType, TileSize tileSize) =>
        new(tilePosition, tileIconId, tileType, tileSize, movesCounter);
}
