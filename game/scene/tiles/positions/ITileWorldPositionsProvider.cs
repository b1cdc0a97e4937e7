namespace Tiles;

/// <summary>Where tiles lie, on the board and in the hand.</summary>
public interface ITileWorldPositionsProvider : ITileWorldPositionProviderBoard, ITileWorldPositionProviderHand;
