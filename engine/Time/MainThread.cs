using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings awaits back to the main thread, in the order in which they became ready.</summary>
sealed class MainThread : SynchronizationContext
{
    const int MostInOneStep = 10_000;

    readonly ConcurrentQueue<(SendOrPostCallback Act, object? State)> ready = new();
    Action? wake;

    public bool HasReady => !ready.IsEmpty;

    public override void Post(SendOrPostCallback d, object? state)
    {
        ready.Enqueue((d, state));
        // Either this thread sees that the main thread rests, or that one sees what is ready.
        Interlocked.MemoryBarrier();
        wake?.Invoke();
    }

    /// <summary>Rests unless something is ready, and is woken once something is.</summary>
    public void Rest(Action rest, Action wake)
    {
        this.wake = wake;
        Interlocked.MemoryBarrier();
        if (ready.IsEmpty) rest();
        this.wake = null;
    }

    public void RunReady()
    {
        for (var count = 0; ready.TryDequeue(out var next); count++)
        {
            try
            {
                next.Act(next.State);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }

            if (count < MostInOneStep) continue;
            Log.Error($"More than {MostInOneStep} awaits became ready in one step; the rest runs in the next frame.");
            return;
        }
    }
}
