using Engine;

namespace Tiles;

/// <summary>An overlay whose animator moves one number from 0, the screen is free, to 1, it is covered.</summary>
public abstract class TransitionView : Component, ITransitionsView
{
    Animator animator = null!;

    /// <summary>Written by the animator's clips.</summary>
    public float Factor { get; set; }

    public virtual void Show() => animator.Trigger(TransitionGraph.Show);

    public void StopOnIdle(bool stop) => animator.Set(TransitionGraph.StopOnIdle, stop);

    public Task WaitForMidPoint() => animator.WaitForState(NameHash.Of(TransitionGraph.Idle));

    public Task WaitForEndPoint() => animator.WaitForState(NameHash.Of(TransitionGraph.Off));

    protected void SetTrigger(string name) => animator.Trigger(name);

    protected override void OnCreated() => animator = Object.Get<Animator>() ?? throw new InvalidOperationException("A transition needs an animator.");
}
