#pragma warning disable CS0067
using System.Numerics;

namespace Tiles;

/// <summary>Shows the game: turns what the model does into movements of tile views, and tells it when they have ended.</summary>
public sealed class TileGamePresenter
{
    /// <summary>The tiles lie on the board and can be touched.</summary>
    public event AsyncCallbackType? PostDealAdFinished;

    /// <summary>Raised for each matched set.</summary>
    public event Action? MatchAnimationStarted;

    /// <summary>Raised for each matched tile once its view has gone.</summary>
    public event Action<Tile>? MatchAnimationCompleted;

    public Vector3 GetTilePositionFromBoardView(Tile tile) => throw new NotImplementedException();

    /// <summary>Where the tile lies in the hand, or its place on the board when it is not there.</summary>
    public Vector3 GetTilePositionFromHandView(Tile tile) => throw new NotImplementedException();

    /// <summary>Puts the tiles in the hand onto its slots after these have moved.</summary>
    public void ResetHandTilesPositions() => throw new NotImplementedException();
}
