namespace Engine;

/// <summary>A request on its way. Its answer never faults.</summary>
public sealed class WebCall
{
    readonly TaskCompletionSource<WebAnswer> answer = new();

    public float Progress { get; internal set; }

    public bool IsDone => answer.Task.IsCompleted;

    public Task<WebAnswer> Answer => answer.Task;

    internal Action? Cancelling { get; set; }

    public void Cancel() => Cancelling?.Invoke();

    /// <summary>To be called on the main thread.</summary>
    internal void Complete(WebAnswer result) => answer.TrySetResult(result);
}
