namespace Tiles;

/// <summary>How large the tiles of a board are drawn: the smaller the level, the larger its tiles.</summary>
public enum TileSize
{
    Normal = 1,
    Big = 2,
    Bigger = 3,
}
