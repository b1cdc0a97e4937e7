using System.Numerics;

namespace Tiles;

/// <summary>
/// The tile views in the hand. Equal tiles lie side by side, unlike in the model, which keeps them in the order
/// of their arrival.
/// </summary>
sealed class HandTileViews(MainGame mainGame, ITileWorldPositionProviderHand positions, IGameModel gameModel)
{
    const int FreeSlotsToPulse = 3;

    /// <summary>In the order of the slots.</summary>
    readonly List<BaseTileView> views = [];

    /// <summary>Between two slots.</summary>
    readonly HashSet<BaseTileView> rearrangingViews = [];

    /// <summary>Between board and hand. One that is sent to another slot on its way is among both.</summary>
    readonly HashSet<BaseTileView> transitioningViews = [];

    /// <summary>Matched sets whose tiles have not all arrived yet.</summary>
    readonly List<BaseTileView[]> matchedSets = [];

    public Vector3? GetPosition(Tile tile)
    {
        var slot = views.FindIndex(view => view.Tile == tile);
        return slot < 0 ? null : positions.GetWorldHandPosition(slot);
    }

    public void Add(BaseTileView view)
    {
        mainGame.HandView?.StopAnimation();
        view.EnableCollider(false);
        if (mainGame.HandView is { } handView) view.SetParent(handView.TilesParent);
        transitioningViews.Add(view);
        var last = views.FindLastIndex(other => other.Tile?.TileIcon == view.Tile?.TileIcon);
        var slot = last < 0 ? views.Count : last + 1;
        views.Insert(slot, view);
        view.Move(TileViewMovementType.ToHand, positions.GetWorldHandPosition(slot), moveImmediate: false);
        Rearrange(slot + 1);
    }

    /// <summary>Lets a view fly back to the board.</summary>
    public void Return(BaseTileView view, Vector3 boardPosition)
    {
        mainGame.HandView?.StopAnimation();
        views.Remove(view);
        rearrangingViews.Remove(view);
        transitioningViews.Add(view);
        view.EnableCollider(true);
        view.Move(TileViewMovementType.ToBoard, boardPosition, moveImmediate: false);
        Rearrange();
    }

    /// <summary>Lets the views slide to their slots.</summary>
    public void Rearrange(int firstSlot = 0)
    {
        for (var slot = firstSlot; slot < views.Count; slot++)
        {
            mainGame.HandView?.StopAnimation();
            rearrangingViews.Add(views[slot]);
            views[slot].Move(TileViewMovementType.WithinHand, positions.GetWorldHandPosition(slot), moveImmediate: false);
        }
    }

    public void PlaceOnSlots()
    {
        for (var slot = 0; slot < views.Count; slot++)
            views[slot].Move(TileViewMovementType.WithinHand, positions.GetWorldHandPosition(slot), moveImmediate: true);
    }

    public void OnRearranged(BaseTileView view)
    {
        rearrangingViews.Remove(view);
        WarnWhenNearlyFull();
    }

    /// <summary>A view has come to the hand or back to the board.</summary>
    public void OnArrived(BaseTileView view)
    {
        transitioningViews.Remove(view);
        WarnWhenNearlyFull();
    }

    public void AddMatchedSet(BaseTileView[] set) => matchedSets.Add(set);

    /// <summary>Sets of this icon whose tiles have all arrived, newest first.</summary>
    public IEnumerable<BaseTileView[]> TakeCompleteSets(int tileIcon)
    {
        for (var i = matchedSets.Count - 1; i >= 0; i--)
        {
            var set = matchedSets[i];
            if (!Array.TrueForAll(set, view => view.IsViewInHand && view.Tile?.TileIcon == tileIcon)) continue;
            matchedSets.RemoveAt(i);
            yield return set;
        }
    }

    public void Remove(BaseTileView view)
    {
        views.Remove(view);
        rearrangingViews.Remove(view);
        transitioningViews.Remove(view);
    }

    public void Clear()
    {
        views.Clear();
        rearrangingViews.Clear();
        transitioningViews.Clear();
        matchedSets.Clear();
    }

    void WarnWhenNearlyFull()
    {
        if (rearrangingViews.Count + transitioningViews.Count > 0) return;
        if (mainGame.HandView is not { } handView || gameModel.Game?.Hand is not { } hand) return;
        var isNearlyFull = hand.Tiles.Count > hand.MaxTilesCount - FreeSlotsToPulse && !hand.IsFull;
        if (isNearlyFull) handView.StartPulse();
        if (isNearlyFull && gameModel.IsTutorial) handView.StartGlow();
        else handView.StopGlow();
    }
}
