using System.Numerics;
using Engine;

namespace Tiles;

/// <summary>Where the cells of the board lie in the world.</summary>
public interface ITileWorldPositionProviderBoard
{
    event Action? SizesAndPositionsChanged;

    Vector3 TileSize { get; }

    /// <summary>How a tile lies on the board.</summary>
    Quaternion TileRotation { get; }

    Vector3 GetWorldPosition(Vector4Int position);

    /// <summary>The cell of a layer at a point of the world.</summary>
    Int3 GetLayerPosition(Vector3 worldPosition, int layer);

    /// <summary>Brings the tiles of a board to the middle, in the size that the board wants.</summary>
    void RecalculatePositionsForBoard(IBoard board);

    void RecalculatePositionsForLevel(Level level);
}
