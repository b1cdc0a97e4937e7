/*
 * Relays the body animator's reports and the view's pointer input to outside listeners, adding the
 * tile or the view as argument. TileViewClassic makes one in Inject and keeps it for all tiles it
 * shows: SetTile connects it to the animator for each new tile, and Unsubscribe drops the outside
 * listeners when the view is reset.
 */
namespace Tiles;

/// <summary>Passes on what a view and its body report, with the tile that the view shows.</summary>
public sealed class TileViewEventsClassic(TileViewBodyAnimator tileViewBodyAnimator, BaseTileView tileView) : ITileViewEvents
{
    /// <summary>
    /// The relays read this field when they fire, not when they are attached. Unsubscribe leaves it
    /// as it is.
    /// </summary>
    Tile tile = null!;

    public event Action<Tile>? PointerDown;
    public event Action<Tile>? PointerUp;
    public event Action<Tile>? Click;
    public event Action<Tile>? MoveToHandAnimationCompleted;
    public event Action<Tile>? MoveToBoardAnimationCompleted;
    /// <summary>
    /// Not raised in this class: the view passes its listeners to goldenShell.Collect. Delegates
    /// are immutable, so that copy outlives the null set in Unsubscribe.
    /// </summary>
    public event Action? MoveToGoldenTilesCounterAnimationCompleted;
    public event Action<Tile>? MatchAnimationCompleted;
    public event Action<Tile>? MidShuffleAnimation;
    public event Action<Tile>? ShuffleAnimationCompleted;
    public event Action<Tile>? TeleportingAnimationCompleted;
    public event Action<BaseTileView>? RearrangeAnimationCompleted;

    /// <summary>They hear of a shell also when the view has let go of the tile meanwhile.</summary>
    public Action? GoldenTilesCounterListeners => MoveToGoldenTilesCounterAnimationCompleted;

    /// <summary>The body forgets its listeners when the view lets go of the tile.</summary>
    public void SetTile(Tile tile)
    {
        this.tile = tile;
        // Each call adds new lambdas to which no reference is kept, so they cannot be removed one
        // by one. A second SetTile without a reset of the animator in between would report
        // everything twice.
        tileViewBodyAnimator.MoveToHandAnimationCompleted += () => MoveToHandAnimationCompleted?.Invoke(this.tile);
        tileViewBodyAnimator.MoveToBoardAnimationCompleted += () => MoveToBoardAnimationCompleted?.Invoke(this.tile);
        tileViewBodyAnimator.MatchAnimationCompleted += () => MatchAnimationCompleted?.Invoke(this.tile);
        tileViewBodyAnimator.MidShuffleAnimation += () => MidShuffleAnimation?.Invoke(this.tile);
        tileViewBodyAnimator.ShuffleAnimationCompleted += () => ShuffleAnimationCompleted?.Invoke(this.tile);
        tileViewBodyAnimator.RearrangeAnimationCompleted += () => RearrangeAnimationCompleted?.Invoke(tileView);
        tileViewBodyAnimator.TeleportingAnimationCompleted += () => TeleportingAnimationCompleted?.Invoke(this.tile);
    }

    /// <summary>
    /// Every event declared above must be cleared here, or listeners of one tile would hear about
    /// the next one shown by the same view.
    /// </summary>
    public void Unsubscribe()
    {
        PointerDown = null;
        PointerUp = null;
        Click = null;
        MoveToHandAnimationCompleted = null;
        MoveToBoardAnimationCompleted = null;
        MoveToGoldenTilesCounterAnimationCompleted = null;
        MatchAnimationCompleted = null;
        MidShuffleAnimation = null;
        ShuffleAnimationCompleted = null;
        TeleportingAnimationCompleted = null;
        RearrangeAnimationCompleted = null;
    }

    public void InvokePointerDown() => PointerDown?.Invoke(tile);

    public void InvokePointerUp() => PointerUp?.Invoke(tile);

    public void InvokeClick() => Click?.Invoke(tile);
}
