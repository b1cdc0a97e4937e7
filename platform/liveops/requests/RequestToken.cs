namespace Halvark.LiveOpsClient;

/// <summary>Tells whether a request is under way, and lets others wait for its end.</summary>
sealed class RequestToken
{
    TaskCompletionSource end = new();

    public RequestToken(bool isFree = true)
    {
        if (isFree) SetFree();
    }

    public bool IsFree => end.Task.IsCompleted;

    public Task Task => end.Task;

    public void SetBusy() => end = new();

    public void SetFree() => end.TrySetResult();
}
