namespace Engine;

/// <summary>A request on its way. Its answer never faults.</summary>
public sealed class WebCall
{
    readonly TaskCompletionSource<WebAnswer> answer = new();
    readonly Action? cancel;

    internal WebCall(Action? cancel = null) => this.cancel = cancel;

    /// <summary>The part of the answer that has arrived, 0 to 1. Stays 0 until the end when the server names no length.</summary>
    public float Progress { get; internal set; }

    public bool IsDone => answer.Task.IsCompleted;

    public Task<WebAnswer> Answer => answer.Task;

    /// <summary>Gives the request up. The answer is then a connection error.</summary>
    public void Cancel()
    {
        if (!IsDone) cancel?.Invoke();
    }

    /// <summary>To be called on the main thread.</summary>
    internal void Complete(WebAnswer result)
    {
        Progress = 1;
        answer.TrySetResult(result);
    }
}
