using Engine;

namespace Halvark.UI;

/// <summary>A screen or popup on a stack. Its animator, if it has one, opens and closes it.</summary>
public abstract class UIScreenWithoutIntent : Component
{
    public static readonly int AnimatorTriggerOpen = NameHash.Of("Open");
    public static readonly int AnimatorTriggerClose = NameHash.Of("Close");
    public static readonly int AnimatorStateIdle = NameHash.Of("Idle");
    public static readonly int AnimatorStateClose = NameHash.Of("Close");
    public static readonly int AnimatorStateOff = NameHash.Of("Off");

    const double LookAtAnimatorEvery = 0.1;

    readonly TaskCompletionSource<bool> closeTCS = new();
    readonly TaskCompletionSource closingBegan = new();

    /// <summary>Does not cover the screens behind it.</summary>
    public bool Transparent { get; set; }

    public bool AndroidBackClosesScreen { get; set; } = true;

    /// <summary>Another screen lies above it.</summary>
    public bool IsSuspended { get; private set; }

    /// <summary>The stack or tab bar that made the screen.</summary>
    public UIScreenWithoutIntent? Parent { get; internal set; }

    public INavigation Navigation { get; internal set; } = null!;

    /// <summary>The screen is hidden: its opening need not be waited for any more.</summary>
    public bool FinishAnimationsTriggered { get; internal set; }

    /// <summary>It is on no stack any more, though its close animation may still run.</summary>
    internal bool HasLeft { get; set; }

    /// <summary>Completes when the screen has been removed from its stack.</summary>
    public Task<bool> CloseTask => closeTCS.Task;

    /// <summary>Known once the screen was opened with its animation.</summary>
    protected Animator? Animator { get; private set; }

    /// <summary>For those who need not wait until the screen has gone from sight.</summary>
    public Task ClosingBegan => closingBegan.Task;

    /// <summary>What <see cref="CloseTask"/> yields.</summary>
    protected bool CloseTaskResult { get; set; }

    /// <summary>The screen is being removed; its close animation comes next.</summary>
    public virtual void OnClose() { }

    public virtual void OnResume() => IsSuspended = false;

    public virtual void OnSuspend() => IsSuspended = true;

    public virtual async Task StartOpenAnimation()
    {
        Animator = Object.Get<Animator>();
        if (Animator == null) return;
        Animator.Trigger(AnimatorTriggerOpen);

        // Now, since the animators of this frame may have had their turn: the open screen would flash up.
        Animator.Advance(0);
        while (Animator.Exists() && !CloseTask.IsCompleted && !FinishAnimationsTriggered)
        {
            var state = Animator.Current().NameHash;
            if (state == AnimatorStateIdle || state == AnimatorStateClose) return;
            await Wait.Seconds(LookAtAnimatorEvery);
        }
    }

    public virtual async Task StartCloseAnimation()
    {
        if (Animator == null) return;
        Animator.Trigger(AnimatorTriggerClose);
        while (Animator.Exists() && Animator.Current().NameHash != AnimatorStateOff) await Wait.Seconds(LookAtAnimatorEvery);
    }

    public virtual Task SkipOpenAnimation() => Task.CompletedTask;

    /// <summary>For calls in a close animation.</summary>
    public virtual void CloseAnimationComplete() { }

    /// <summary>
    /// For the player, who closes what lies on top: removes that from the stack, whichever screen it is. Who closes a second
    /// time removes no other.
    /// </summary>
    public virtual void Close()
    {
        if (!HasLeft) Navigation.Pop().Forget();
    }

    /// <summary>
    /// For whatever else ends a screen, such as time or an answer: removes this one and no other, at once or when those
    /// above it are gone.
    /// </summary>
    public void Leave()
    {
        LeaveWhenFree().Forget();

        async Task LeaveWhenFree()
        {
            if (!IsFree()) await Wait.Until(IsFree);
            if (this.Exists() && !HasLeft) Navigation.Pop().Forget();
        }

        bool IsFree() => HasLeft || !this.Exists() || (Navigation.Stack is [.., var top] && top == this);
    }

    public virtual void OnAndroidBackPressed()
    {
        if (AndroidBackClosesScreen) Close();
    }

    /// <summary>What analytics hear when the screen is pushed.</summary>
    public virtual Event? ScreenShownEvent() => null;

    internal void BeginClosing() => closingBegan.TrySetResult();

    internal void CompleteCloseTask()
    {
        BeginClosing();
        closeTCS.TrySetResult(CloseTaskResult);
    }
}
