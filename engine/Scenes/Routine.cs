namespace Engine;

/// <summary>An asynchronous method that lives no longer than its component is running.</summary>
public sealed class Routine
{
    CancellationTokenSource? source;

    public bool IsRunning => source != null;

    public void Stop()
    {
        if (source is not { } running) return;
        source = null;
        running.Cancel();
    }

    internal async Task Start(Func<CancellationToken, Task> routine, List<Routine> siblings)
    {
        source = new();
        var token = source.Token;
        try
        {
            await routine(token);
        }
        catch (OperationCanceledException) when (token.IsCancellationRequested)
        {
            // Stopped, as it should be.
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }

        source = null;
        siblings.Remove(this);
    }
}
