using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>A value on its way to another. It starts by itself in the next frame step, or with its sequence.</summary>
public abstract class Tween
{
    // Sums of frame times are not exact: a second must be over after sixty frames.
    private protected const float Tolerance = 1e-5f;

    readonly object? owner;
    Action? end;
    TaskCompletionSource? ended;
    float delay;
    bool hasBegun;

    private protected Tween(object? owner)
    {
        this.owner = owner;
        Ambient.Get<Tweens>().Add(this);
    }

    public bool IsRunning { get; private set; } = true;

    public Task Ended => IsRunning ? (ended ??= new()).Task : Task.CompletedTask;

    internal bool IsLate { get; private set; }

    internal bool IsInSequence { get; set; }

    private protected Easing Easing { get; private set; }

    bool IsOwnerGone => owner switch
    {
        SceneObject o => o.IsDestroyed,
        Component component => component.IsDestroyed,
        Box box => box.Owner.IsDestroyed,
        _ => false,
    };

    /// <summary>T is float, int, a vector, Quaternion or Color.</summary>
    public static Tween To<T>(object owner, Func<T> get, Action<T> set, T end, float seconds) => new ValueTween<T>(owner, get, set, end, seconds);

    public static void KillAll(object? owner = null, bool finish = false) => Ambient.Get<Tweens>().KillAll(owner, finish);

    public Tween Ease(Easing ease)
    {
        Easing = ease;
        return this;
    }

    public Tween Delay(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>Steps after the animators, so that it wins over their clips.</summary>
    public Tween Late()
    {
        IsLate = true;
        return this;
    }

    public Tween OnEnd(Action act)
    {
        end += act;
        return this;
    }

    /// <summary>Leaves the value where it is, or jumps to the end and runs the end actions.</summary>
    public void Kill(bool finish = false)
    {
        if (!IsRunning) return;
        if (finish && !IsOwnerGone)
        {
            BeginOnce();
            JumpToEnd();
            End();
        }
        else
        {
            Stop();
        }
    }

    public TaskAwaiter GetAwaiter() => Ended.GetAwaiter();

    /// <summary>Takes what it needs of the time. What is left at its end is for the step after it.</summary>
    internal void Advance(ref float time)
    {
        if (IsOwnerGone)
        {
            Stop();
            return;
        }

        if (delay > 0)
        {
            var part = MathF.Min(time, delay);
            delay -= part;
            time -= part;
            if (delay > Tolerance) return;
            delay = 0;
        }

        BeginOnce();
        if (Play(ref time) && IsRunning) End();
    }

    internal virtual void KillOf(object killed, bool finish)
    {
        if (ReferenceEquals(owner, killed)) Kill(finish);
    }

    private protected virtual void Begin() { }

    /// <summary>True once it is over.</summary>
    private protected abstract bool Play(ref float time);

    private protected abstract void JumpToEnd();

    private protected virtual void Stop()
    {
        IsRunning = false;
        ended?.TrySetResult();
    }

    void BeginOnce()
    {
        if (hasBegun) return;
        hasBegun = true;
        Begin();
    }

    void End()
    {
        // Over before its end actions run: they may ask, or kill all tweens of the owner.
        IsRunning = false;
        try
        {
            end?.Invoke();
        }
        catch (Exception e)
        {
            // Whoever waits for the end, or stands behind it in a sequence, must not wait for ever.
            Log.Exception(e);
        }

        ended?.TrySetResult();
    }
}
