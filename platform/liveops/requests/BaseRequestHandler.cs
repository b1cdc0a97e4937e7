using Engine;

namespace Halvark.LiveOpsClient;

/// <summary>Sends the requests to one endpoint, one at a time, and none while others that it waits for are under way.</summary>
abstract class BaseRequestHandler(RequestOrder order, params RequestToken[] blockingRequestTokens)
{
    public RequestToken RequestToken { get; } = new();

    public void Invoke() => InvokeAsync().Forget();

    public async Task InvokeAsync()
    {
        if (order == RequestOrder.Interruption && !RequestToken.IsFree) return;
        while (!RequestToken.IsFree) await RequestToken.Task;
        RequestToken.SetBusy();
        try
        {
            foreach (var token in blockingRequestTokens) await token.Task;
            await HandleAsync();
        }
        finally
        {
            RequestToken.SetFree();
        }
    }

    protected abstract Task HandleAsync();
}
