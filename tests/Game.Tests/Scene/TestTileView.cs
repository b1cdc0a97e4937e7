/*
 * Plays the part of a tile on the screen: it moves nothing, but raises the events of a tile view
 * after timed waits. Move sets Position at once and lets After start a flight, whose end raises
 * the matching event. Flights share one counter, so a newer flight or Reset silences those still
 * waiting. Slide stands apart from that counter and only checks that the view still shows the same
 * tile.
 */
using System.Numerics;
using Engine;

namespace Tiles.Tests;

/// <summary>A tile view without looks. Its movements take as long as real ones.</summary>
sealed class TestTileView : BaseTileView, ITileViewEvents
{
    const double SecondsToHand = 0.3;
    const double SecondsToSlot = 0.15;
    Tile? tile;
    /// <summary>
    /// The number of the newest flight, which Fly compares with its own after the wait.
    /// </summary>
    int flight;

    public event Action<Tile>? PointerDown;
    public event Action<Tile>? PointerUp;
    public event Action<Tile>? Click;
    public event Action<Tile>? MoveToHandAnimationCompleted;
    public event Action<Tile>? MoveToBoardAnimationCompleted;
    public event Action? MoveToGoldenTilesCounterAnimationCompleted { add { } remove { } }
    public event Action<Tile>? MatchAnimationCompleted;
    public event Action<Tile>? MidShuffleAnimation;
    public event Action<Tile>? ShuffleAnimationCompleted;
    public event Action<Tile>? TeleportingAnimationCompleted;
    public event Action<BaseTileView>? RearrangeAnimationCompleted;

    public Vector3 Position { get; private set; }
    public bool IsTouchable { get; private set; }
    public override Tile? Tile => tile;
    public override bool IsViewInHand => IsInHand;
    public override ITileViewEvents Events => this;
    public override Quaternion BoardRotation { get; set; }

    /// <summary>
    /// Turns true only when the flight to the hand ends, but false as soon as one to the board
    /// begins.
    /// </summary>
    bool IsInHand { get; set; }

    /// <summary>
    /// Does not look at IsTouchable, so the caller has to. A tile must have been set.
    /// </summary>
    public void Tap()
    {
        PointerDown?.Invoke(tile!);
        PointerUp?.Invoke(tile!);
        Click?.Invoke(tile!);
    }

    public override void SetTile(Tile tile) => this.tile = tile;

    /// <summary>
    /// Drops the subscribers too, so a view that is used again needs new ones. Raising the flight
    /// number keeps an old wait from raising an event for the next tile.
    /// </summary>
    public override void Reset()
    {
        PointerDown = PointerUp = Click = null;
        MoveToHandAnimationCompleted = MoveToBoardAnimationCompleted = MatchAnimationCompleted = null;
        MidShuffleAnimation = ShuffleAnimationCompleted = TeleportingAnimationCompleted = null;
        RearrangeAnimationCompleted = null;
        tile = null;
        flight++;
        IsInHand = false;
    }

    public override void SetParent(SceneObject parent) { }

    public override void PlayMatchAnimation(int index) => After(SecondsToHand, () => MatchAnimationCompleted?.Invoke(tile!));

    public override Task PlayTransformBoosterAnimation() => Task.CompletedTask;

    public override void SetupDestructionFXController() { }

    public override void EnableCollider(bool enabled) => IsTouchable = enabled;

    public override void Move(TileViewMovementType movementType, Vector3 position, bool moveImmediate)
    {
        Position = position;
        switch (movementType)
        {
            case TileViewMovementType.ToBoard:
                IsInHand = false;
                After(SecondsToHand, () => MoveToBoardAnimationCompleted?.Invoke(tile!));
                break;
            case TileViewMovementType.ToHand:
                After(SecondsToHand, () =>
                {
                    IsInHand = true;
                    MoveToHandAnimationCompleted?.Invoke(tile!);
                });
                break;
            // With moveImmediate only Position changes and no event follows. The other cases
            // ignore moveImmediate.
            case TileViewMovementType.WithinHand when !moveImmediate:
                Slide().Forget();
                break;
            case TileViewMovementType.Shuffle:
                After(SecondsToHand, () =>
                {
                    // Both events come at the end of the wait, the middle one first.
                    MidShuffleAnimation?.Invoke(tile!);
                    ShuffleAnimationCompleted?.Invoke(tile!);
                });
                break;
            case TileViewMovementType.Teleport:
                After(SecondsToHand, () => TeleportingAnimationCompleted?.Invoke(tile!));
                break;
        }
    }

    /// <summary>A new flight takes the place of the one before.</summary>
    void After(double seconds, Action act) => Fly(++flight, seconds, act).Forget();

    /// <summary>
    /// A move to the hand at 0 is flight 1, and one to the board at 0.1 is flight 2. At 0.3 the
    /// first finds 2 and ends silently, and at 0.4 the second acts.
    /// </summary>
    async Task Fly(int number, double seconds, Action act)
    {
        await Wait.Seconds(seconds);
        if (number == flight) act();
    }

    /// <summary>Making room does not end a flight to the hand.</summary>
    async Task Slide()
    {
        var shownTile = tile;
        await Wait.Seconds(SecondsToSlot);
        if (tile == shownTile) RearrangeAnimationCompleted?.Invoke(this);
    }
}
