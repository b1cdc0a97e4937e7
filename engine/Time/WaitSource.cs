using System.Threading.Tasks.Sources;

namespace Engine;

/// <summary>One wait. It is used again once it is over and its result was taken.</summary>
sealed class WaitSource(Waits owner) : IValueTaskSource
{
    ManualResetValueTaskSourceCore<bool> core;
    Func<bool>? condition;
    CancellationToken stop;
    CancellationTokenRegistration registration;
    Exception? fault;
    bool isListed;
    bool isTaken;

    public WaitKind Kind { get; private set; }

    public double Due { get; private set; }

    public long Frame { get; private set; }

    public bool IsOver { get; private set; }

    public short Version => core.Version;

    public void Begin(WaitKind kind, double due, long frame, Func<bool>? until, CancellationToken token)
    {
        core.Reset();
        (Kind, Due, Frame, condition, stop) = (kind, due, frame, until, token);
        (fault, IsOver, isListed, isTaken) = (null, false, true, false);
        registration = token.UnsafeRegister(static state => ((WaitSource)state!).Cancel(), this);
    }

    /// <summary>A condition that throws ends the wait with its fault.</summary>
    public bool Test()
    {
        try
        {
            return condition!();
        }
        catch (Exception e)
        {
            fault = e;
            return true;
        }
    }

    /// <summary>Ends the wait unless it was cancelled before, and leaves the list.</summary>
    public void Finish()
    {
        isListed = false;
        if (IsOver)
        {
            RecycleWhenUnused();
            return;
        }

        IsOver = true;
        registration.Dispose();
        if (fault == null) core.SetResult(true);
        else core.SetException(fault);
    }

    void Cancel()
    {
        if (IsOver) return;
        IsOver = true;
        core.SetException(new OperationCanceledException(stop));
    }

    public void GetResult(short token)
    {
        try
        {
            core.GetResult(token);
        }
        finally
        {
            isTaken = true;
            RecycleWhenUnused();
        }
    }

    public ValueTaskSourceStatus GetStatus(short token) => core.GetStatus(token);

    /// <summary>Waits end on the main thread anyway; the flag would only allocate.</summary>
    public void OnCompleted(Action<object?> continuation, object? state, short token, ValueTaskSourceOnCompletedFlags flags) =>
        core.OnCompleted(continuation, state, token, flags & ~ValueTaskSourceOnCompletedFlags.UseSchedulingContext);

    void RecycleWhenUnused()
    {
        if (isListed || !isTaken) return;
        isTaken = false;
        condition = null;
        owner.Recycle(this);
    }
}
