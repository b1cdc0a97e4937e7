using Engine;

namespace Tiles;

/// <summary>An overlay whose animator moves one number from 0, the screen is free, to 1, it is covered.</summary>
public abstract class TransitionView : Component, ITransitionsView
{
    /// <summary>Clouds at the edges of the screen leave what lies between them within reach.</summary>
    const float MostWithinReach = 0.1f;

    /// <summary>One in which the screen below may have been made, and one to draw it.</summary>
    const int FramesBeforeOpening = 2;

    readonly HitArea cover = new() { Enabled = false };
    int framesLeft;
    bool isStopped;

    /// <summary>Written by the animator's clips.</summary>
    public float Factor { get; set; }

    /// <summary>How much of the screen is covered, from 0 to 1.</summary>
    protected virtual float Covered => Factor;

    /// <summary>
    /// What lies below is drawn for the first time while it is still covered. This may take long, and the whole opening would
    /// be over by then.
    /// </summary>
    protected bool IsAboutToOpen => IsWaiting && framesLeft < FramesBeforeOpening;

    protected Animator Animator { get; private set; } = null!;

    bool IsWaiting => !isStopped && framesLeft > 0 && Animator.Current().Name == TransitionGraph.Idle;

    public virtual void Show()
    {
        Animator.Trigger(TransitionGraph.Show);

        // Now, so that not even the next tap comes through.
        Animator.Advance(0);
        UpdateCover();
    }

    public void StopOnIdle(bool stop)
    {
        (isStopped, framesLeft) = (stop, FramesBeforeOpening);
        Animator.Set(TransitionGraph.StopOnIdle, true);
    }

    public Task WaitForMidPoint() => Animator.WaitForState(NameHash.Of(TransitionGraph.Idle));

    public Task WaitForEndPoint() => Animator.WaitForState(NameHash.Of(TransitionGraph.Off));

    protected override void OnCreated()
    {
        Animator = Object.Get<Animator>() ?? throw new InvalidOperationException("A transition needs an animator.");
        Object.Add(cover);
    }

    /// <summary>What lies below changes: no tap and no back key may reach it.</summary>
    protected override void OnFrame(float delta)
    {
        if (IsWaiting && --framesLeft == 0) Animator.Set(TransitionGraph.StopOnIdle, false);
        UpdateCover();
        if (cover.Enabled) App.Current.Input.Take(Key.Escape);
    }

    void UpdateCover() => cover.Enabled = Covered > MostWithinReach || Animator.Current().Name == TransitionGraph.Cover;
}
