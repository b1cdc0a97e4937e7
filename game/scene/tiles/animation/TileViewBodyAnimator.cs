using System.Numerics;
using System.Runtime.CompilerServices;
using Engine;
using Halvark.TechArt;

namespace Tiles;

/// <summary>
/// Moves a tile between board and hand. Tweens move it; the animator beside it adds the body's own motion and
/// tells when a movement has ended.
/// </summary>
public sealed class TileViewBodyAnimator : Component
{
    /// <summary>Leaves a rim of the slot to be seen.</summary>
    const float PictureScaleInHand = 0.97f;

    /// <summary>From slot to slot in the hand.</summary>
    const float SlotPitch = 138;

    /// <summary>Straight up on the screen as seen from a leaning tile, as far as a tile's side is high: so the tiles read as a stack.</summary>
    static readonly Vector3 RisePerLayer = Vector3.Transform(
        new(0, 19, 0), Numbers.Turn(new(-FixedSizeTileWorldPositionProviderRotatedTiles.RotationAngle, 0, 0)));

    /// <summary>Where the tiles of a magic match gather, by their number and index.</summary>
    static readonly float[][] TilePositionConfigurations = [[0], [-0.5f, 0.5f], [-1, 0, 1]];

    public Animator Animator = null!;
    public AnimatorEventEmitter AnimatorEventEmitter = null!;

    /// <summary>Stands higher for each layer, and is as large as the board or the hand wants its tiles.</summary>
    public SceneObject Container = null!;

    /// <summary>What the clips move.</summary>
    public SceneObject Body = null!;

    /// <summary>Where the body stands among those of its neighbours.</summary>
    public SortGroup BodyOrder = null!;

    public Image Shadow = null!;

    /// <summary>Fly when the tiles of a magic match meet.</summary>
    public Particles Sparks = null!;

    Tile? tile;
    PowerUpMagicMatch? powerUpMagicMatch;
    Tween? tween;
    int previousStateNameHash;
    bool hasPendingAnimatorStateChange;
    bool hasOpenTrigger;
    bool isFlightToHandTakenBack;
    float wayToSetMiddle;

    public event Action? MoveToHandAnimationCompleted;
    public event Action? MoveToBoardAnimationCompleted;
    public event Action? MatchAnimationCompleted;
    public event Action? MidShuffleAnimation;
    public event Action? ShuffleAnimationCompleted;
    public event Action? RearrangeAnimationCompleted;
    public event Action? TeleportingAnimationCompleted;

    public required TileAnimationsSettings AnimationsSettings { get; init; }
    public Quaternion BoardRotation { get; set; } = Quaternion.Identity;

    /// <summary>From the arrival in the hand until the tile is taken back.</summary>
    public bool IsViewInHand { get; private set; }

    public float ScaleCoefficientBoard { get; private set; } = 1;
    public float ScaleCoefficientHand { get; private set; } = 1;

    /// <summary>Of the tile's pictures, for a body of scale 1.</summary>
    public float PictureScaleOnBoard { get; set; } = 1;

    Vector3 RiseOnBoard => RisePerLayer * PictureScaleOnBoard * tile!.Position.Z;

    public void Initialize(Tile tile, PowerUpMagicMatch? powerUpMagicMatch, float scaleCoefficientBoard, float scaleCoefficientHand)
    {
        this.tile = tile;
        this.powerUpMagicMatch = powerUpMagicMatch;
        ScaleCoefficientBoard = scaleCoefficientBoard;
        ScaleCoefficientHand = scaleCoefficientHand;
        Object.Scale = new(scaleCoefficientBoard);
        Container.Position = RiseOnBoard;
        Container.Scale = new(PictureScaleOnBoard);
    }

    public void Reset()
    {
        Play(null);
        MoveToHandAnimationCompleted = null;
        MoveToBoardAnimationCompleted = null;
        MatchAnimationCompleted = null;
        MidShuffleAnimation = null;
        ShuffleAnimationCompleted = null;
        RearrangeAnimationCompleted = null;
        TeleportingAnimationCompleted = null;
        IsViewInHand = false;
        isFlightToHandTakenBack = false;
        hasPendingAnimatorStateChange = false;
        hasOpenTrigger = false;
        previousStateNameHash = 0;
        Animator.Enabled = true;
        Animator.Set(TileAnimationHashes.IsPressedDownParameter, false);
        Animator.GoTo(TileAnimationHashes.IdleStateHash);
    }

    public void PlayPressedDownAnimation() => SetPressedDown(true);

    public void PlayReleasedAnimation() => SetPressedDown(false);

    public void PlayMoveToHandAnimation(Vector3 worldPosition, bool immediate)
    {
        if (immediate)
        {
            Play(null);
            SetPosition(worldPosition);
            Object.Scale = Vector3.One;
            Container.Position = Vector3.Zero;
            Container.Scale = new(PictureScaleInHand);
            IsViewInHand = true;
            MoveToHandAnimationCompleted?.Invoke();
            return;
        }

        var s = AnimationsSettings;
        Play(Fly(worldPosition, isToHand: true, s.MoveDuration, s.MoveDelay, s.MoveEaseType));
        SetPressedDown(false);
        SetTrigger(TileAnimationHashes.MoveToHandTrigger);
    }

    public void SetPosition(Vector3 worldPosition) => Object.WorldPosition = worldPosition;

    public void PlayHandRearrangeAnimation(Vector3 worldPosition)
    {
        var s = AnimationsSettings;
        Play(Fly(worldPosition, isToHand: true, s.MoveDuration, s.MoveDelay, s.MoveEaseType)
            .OnEnd(() => RearrangeAnimationCompleted?.Invoke()));
    }

    public void PlayUndoAnimation(Vector3 worldPosition)
    {
        IsViewInHand = false;
        isFlightToHandTakenBack = true;
        var s = AnimationsSettings;
        Play(Fly(worldPosition, isToHand: false, s.UndoDuration, s.UndoDelay, s.UndoEaseType));
        SetTrigger(TileAnimationHashes.UndoTrigger, isForced: true);
    }

    /// <summary>The tiles of a magic match gather in front of the board, then drop into their slots together.</summary>
    public void PlayMagicAnimation(Vector3 worldPosition)
    {
        SetPressedDown(false);
        SetTrigger(TileAnimationHashes.MagicTrigger, isForced: true);
        var place = GetAnimationPositionForTile(tile!);
        var stagger = (place + 1) * 0.06f;
        var duration = AnimationsSettings.MagicMoveDuration;
        Play(new Sequence()
            .Then(Object.MoveTo(new Vector3(220 * place, -180, -8000), stagger + 0.25f * duration).Ease(Ease.InOutQuad))
            .With(Object.ScaleTo(1.6f, stagger + 0.3f * duration).Ease(Ease.OutBack))
            .With(Container.MoveLocalTo(Vector3.Zero, stagger + 0.25f * duration).Ease(Ease.InOutQuad))
            .With(Container.ScaleTo(PictureScaleInHand, stagger + 0.25f * duration).Ease(Ease.InOutQuad))
            .Call(Sparks.Play)
            .Pause(0.57f * duration - stagger)
            .Then(Object.MoveTo(worldPosition, 0.18f * duration).Ease(Ease.InCubic))
            .With(Object.ScaleTo(1, 0.18f * duration).Ease(Ease.InCubic))
            .Delay(AnimationsSettings.MagicMoveDelay));
    }

    public void PlayShuffleAnimation(Vector3 targetWorldPosition)
    {
        var s = AnimationsSettings;
        var place = Object.Position;
        var strength = s.GetRandomShuffleStrength(RuntimeHelpers.GetHashCode(tile));
        var outward = place + Direction(place) * strength * s.ShuffleDistance + s.ShuffleMinDistance;
        var turn = Numbers.Look(Direction(s.ShuffleOrigin - place), Vector3.UnitY) * Numbers.Turn(new(0, -0.02f * place.X, 0));
        Play(new Sequence()
            .Then(Object.MoveLocalTo(outward, s.ShuffleInDuration).Delay(s.ShuffleInDelay).Ease(s.ShuffleInEaseType))
            .With(TurnTo(turn, s.ShuffleInDuration).Delay(s.ShuffleInDelay).Ease(s.ShuffleInEaseType))
            .Call(() => MidShuffleAnimation?.Invoke())
            .Then(Fly(targetWorldPosition, isToHand: false, s.ShuffleOutDuration, s.ShuffleOutDelay, s.ShuffleOutEaseType))
            .With(TurnTo(BoardRotation, s.ShuffleOutDuration).Delay(s.ShuffleOutDelay).Ease(s.ShuffleOutEaseType)));
        SetTrigger(TileAnimationHashes.ShuffleTrigger, isForced: true);
    }

    /// <summary>The index is the tile's place in its set.</summary>
    public void PlayMatchAnimation(int index)
    {
        var isInSetOfFour = tile!.TileType == TileType.Match4;
        wayToSetMiddle = ((isInSetOfFour ? 1.5f : 1) - index) * SlotPitch;
        Run(async stop =>
        {
            await Wait.GameSeconds(AnimationsSettings.MatchAnimationInterval * index, stop);
            SetTrigger(TileAnimationHashes.MatchedTrigger);
        });
    }

    /// <summary>Hops to another cell.</summary>
    public void PlayTeleportedAnimation(Vector3 worldPosition)
    {
        var start = Object.WorldPosition;
        var middle = (start + worldPosition) / 2 + new Vector3(0, 200, -100);
        Play(new Sequence()
            .Pause(0.15f)
            .Then(Object.MoveXTo(middle.X, 0.4f).Ease(Ease.InCubic))
            .With(Object.MoveZTo(middle.Z, 0.4f).Ease(Ease.InCubic))
            .With(Object.MoveYTo(middle.Y, 0.4f).Ease(Ease.OutCubic))
            .Then(Object.MoveXTo(worldPosition.X, 0.5f).Ease(Ease.OutCubic))
            .With(Object.MoveZTo(worldPosition.Z, 0.5f).Ease(Ease.OutCubic))
            .With(Object.MoveYTo(worldPosition.Y, 0.5f).Ease(Ease.InCubic))
            .With(Container.MoveLocalTo(RiseOnBoard, 0.5f).Ease(Ease.InOutQuad)));
        SetTrigger(TileAnimationHashes.TeleportedTrigger);
    }

    /// <summary>The tile's place among those of a magic match, 0 for any other tile.</summary>
    public float GetAnimationPositionForTile(Tile t)
    {
        var tiles = powerUpMagicMatch?.TilesToMove ?? [];
        for (var i = 0; i < tiles.Count; i++)
        {
            if (tiles[i] == t) return TilePositionConfigurations[tiles.Count - 1][i];
        }

        return 0;
    }

    /// <summary>Draws the tile to the middle of its matched set, 0 to 1.</summary>
    internal void Gather(float part) => Body.Position = Body.Position with { X = wayToSetMiddle * part };

    /// <summary>Turns the tile about its upright axis: 1 shows the whole face, 0 its edge.</summary>
    internal void Turn(float face) =>
        (Body.Scale, Shadow.Object.Scale) = (Body.Scale with { X = face }, Shadow.Object.Scale with { X = face });

    protected override void OnEnabled()
    {
        AnimatorEventEmitter.OnStateEntered += OnStateEntered;
        AnimatorEventEmitter.OnStateExited += OnStateExited;
    }

    protected override void OnDisabled()
    {
        AnimatorEventEmitter.OnStateEntered -= OnStateEntered;
        AnimatorEventEmitter.OnStateExited -= OnStateExited;
    }

    static Vector3 Direction(Vector3 way) => way.Length() > 1e-5f ? Vector3.Normalize(way) : Vector3.Zero;

    Tween TurnTo(Quaternion turn, float seconds) =>
        Tween.To(Object, () => Object.WorldRotation, value => Object.WorldRotation = value, turn, seconds);

    Sequence Fly(Vector3 to, bool isToHand, float duration, float delay, Ease ease) => new Sequence()
        .Then(Object.MoveTo(to, duration).Delay(delay).Ease(ease))
        .With(Object.ScaleTo(isToHand ? ScaleCoefficientHand : ScaleCoefficientBoard, duration)
            .Delay(delay).Ease(AnimationsSettings.ScaleEaseType))
        .With(Container.MoveLocalTo(isToHand ? Vector3.Zero : RiseOnBoard, duration).Delay(delay).Ease(ease))
        .With(Container.ScaleTo(isToHand ? PictureScaleInHand : PictureScaleOnBoard, duration).Delay(delay).Ease(ease));

    /// <summary>Stops the movement before it where it stands.</summary>
    void Play(Tween? next)
    {
        tween?.Kill();
        tween = next;
    }

    void SetPressedDown(bool isPressedDown)
    {
        Animator.Enabled = true;
        Animator.Set(TileAnimationHashes.IsPressedDownParameter, isPressedDown);
    }

    void SetTrigger(int trigger, bool isForced = false)
    {
        Animator.Enabled = true;
        hasOpenTrigger = true;
        if (!isForced)
        {
            Animator.Trigger(trigger);
            return;
        }

        // A tile that is tapped and taken back within one frame must not set off again.
        Animator.ClearTrigger(TileAnimationHashes.MoveToHandTrigger);
        Animator.GoTo(TileAnimationHashes.GetStateByPowerupTrigger(trigger));
    }

    void OnStateExited(int stateNameHash)
    {
        previousStateNameHash = stateNameHash;
        hasPendingAnimatorStateChange = true;
    }

    void OnStateEntered(int stateNameHash)
    {
        if (stateNameHash != TileAnimationHashes.IdleStateHash) hasOpenTrigger = false;
        else if (!hasOpenTrigger) Animator.Enabled = false;

        if (!hasPendingAnimatorStateChange) return;
        hasPendingAnimatorStateChange = false;
        var wasTakenBack = isFlightToHandTakenBack;
        isFlightToHandTakenBack = false;
        if (TileAnimationHashes.IsHashMoveToHandState(previousStateNameHash))
        {
            // Taken back before it arrived.
            if (wasTakenBack) return;
            IsViewInHand = true;
            MoveToHandAnimationCompleted?.Invoke();
        }
        else if (TileAnimationHashes.IsHashUndoState(previousStateNameHash)) MoveToBoardAnimationCompleted?.Invoke();
        else if (TileAnimationHashes.IsHashShuffleState(previousStateNameHash)) ShuffleAnimationCompleted?.Invoke();
        else if (TileAnimationHashes.IsHashMatchedState(previousStateNameHash)) MatchAnimationCompleted?.Invoke();
        else if (TileAnimationHashes.IsHashTeleportedState(previousStateNameHash)) TeleportingAnimationCompleted?.Invoke();
    }
}
