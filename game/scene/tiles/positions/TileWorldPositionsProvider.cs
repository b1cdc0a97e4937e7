/*
 * Joins a board provider and a hand provider behind one interface. It keeps no positions itself,
 * so a recalculation changes the board provider that was passed in, and whoever else holds that
 * one sees the change too.
 */
using System.Numerics;
using Engine;

namespace Tiles;

public sealed class TileWorldPositionsProvider(
    ITileWorldPositionProviderBoard positionProviderBoard,
    ITileWorldPositionProviderHand positionProviderHand) : ITileWorldPositionsProvider
{
    public event Action? SizesAndPositionsChanged
    {
        // Handlers go to the board provider itself, so they also hear of recalculations that did
        // not come through this object.
        add => positionProviderBoard.SizesAndPositionsChanged += value;
        remove => positionProviderBoard.SizesAndPositionsChanged -= value;
    }

    public Vector3 TileSize => positionProviderBoard.TileSize;
    public Quaternion TileRotation => positionProviderBoard.TileRotation;

    public Vector3 GetWorldPosition(Vector4Int position) => positionProviderBoard.GetWorldPosition(position);

    public Int3 GetLayerPosition(Vector3 worldPosition, int layer) => positionProviderBoard.GetLayerPosition(worldPosition, layer);

    public void RecalculatePositionsForBoard(IBoard board) => positionProviderBoard.RecalculatePositionsForBoard(board);

    public void RecalculatePositionsForLevel(Level level) => positionProviderBoard.RecalculatePositionsForLevel(level);

    public Vector3 GetWorldHandPosition(int slotIndex) => positionProviderHand.GetWorldHandPosition(slotIndex);
}
