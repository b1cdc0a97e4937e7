using Engine;

namespace Tiles;

/// <summary>An overlay whose animator moves one number from 0, the screen is free, to 1, it is covered.</summary>
public abstract class TransitionView : Component, ITransitionsView
{
    /// <summary>Written by the animator's clips.</summary>
    public float Factor { get; set; }

    protected Animator Animator { get; private set; } = null!;

    public virtual void Show() => Animator.Trigger(TransitionGraph.Show);

    public void StopOnIdle(bool stop) => Animator.Set(TransitionGraph.StopOnIdle, stop);

    public Task WaitForMidPoint() => Animator.WaitForState(NameHash.Of(TransitionGraph.Idle));

    public Task WaitForEndPoint() => Animator.WaitForState(NameHash.Of(TransitionGraph.Off));

    protected override void OnCreated() => Animator = Object.Get<Animator>() ?? throw new InvalidOperationException("A transition needs an animator.");
}
