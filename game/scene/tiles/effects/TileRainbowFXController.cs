using Engine;

namespace Tiles;

/// <summary>Lets a shine pass over the face of a tile again and again while it is not in the hand.</summary>
public sealed class TileRainbowFXController : Component
{
    const string PassoverTime = "_PassoverTime01";

    /// <summary>Shows the shine by its own shader values.</summary>
    public Visual TileRenderer = null!;

    public Particles PassoverFinishSparkSystem = null!;
    float effectProgressNormalized;
    float effectInterval;
    bool canDoEffect = true;
    bool hasEmittedParticle;
    TileViewBodyAnimator? targetEventCaller;

    public float PassoverDuration { get; init; } = 2.5f;
    public float PassoverInterval { get; init; } = 4;

    /// <summary>Keeps the tiles of a board from shining all at once.</summary>
    public (float Min, float Max) OnEnableRandomAddedInterval { get; init; } = (0, 10);

    /// <summary>The part of a passover after which it throws its spark.</summary>
    public float PassoverParticleEmitTime { get; init; } = 0.6f;

    public void Subscribe(TileViewBodyAnimator viewBodyAnimator)
    {
        Unsubscribe();
        targetEventCaller = viewBodyAnimator;
        viewBodyAnimator.MoveToHandAnimationCompleted += OnMoveToHandAnimationCompleted;
        viewBodyAnimator.MoveToBoardAnimationCompleted += OnMoveToBoardAnimationCompleted;
    }

    public void Unsubscribe()
    {
        if (targetEventCaller == null) return;
        targetEventCaller.MoveToHandAnimationCompleted -= OnMoveToHandAnimationCompleted;
        targetEventCaller.MoveToBoardAnimationCompleted -= OnMoveToBoardAnimationCompleted;
        targetEventCaller = null;
    }

    protected override void OnEnabled()
    {
        ResetShine();
        effectInterval += App.Current.Random.Range(OnEnableRandomAddedInterval.Min, OnEnableRandomAddedInterval.Max);
        canDoEffect = true;
    }

    /// <summary>A passover that has begun goes on to its end in the hand too.</summary>
    protected override void OnFrame(float delta)
    {
        if (effectInterval > 0)
        {
            if (canDoEffect) effectInterval -= delta;
            return;
        }

        effectProgressNormalized += delta / PassoverDuration;
        TileRenderer.Values!.Set(PassoverTime, effectProgressNormalized);
        if (effectProgressNormalized >= PassoverParticleEmitTime && !hasEmittedParticle)
        {
            hasEmittedParticle = true;
            PassoverFinishSparkSystem.Emit(1);
        }

        if (effectProgressNormalized >= 1) ResetShine();
    }

    void ResetShine()
    {
        effectProgressNormalized = 0;
        hasEmittedParticle = false;
        effectInterval = PassoverInterval;
        TileRenderer.Values!.Set(PassoverTime, 0f);
    }

    void OnMoveToHandAnimationCompleted() => canDoEffect = false;

    void OnMoveToBoardAnimationCompleted() => canDoEffect = true;
}
