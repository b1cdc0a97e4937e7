namespace Engine;

/// <summary>A bundle on its way. Its answer never faults.</summary>
public sealed class BundleLoad
{
    readonly Func<Bundle?>? open;
    WebCall? call;
    Bundle? bundle;

    internal BundleLoad(string error) => Answer = Task.FromResult(WebAnswer.None(error) with { Result = WebResult.DataError });

    /// <summary>Without a call it is there already. What arrived is handled beside the frames.</summary>
    internal BundleLoad(WebCall? call, Action<byte[]> handle, Func<Bundle?> open, Jobs jobs)
    {
        (this.call, this.open) = (call, open);
        Answer = call == null ? Task.FromResult(WebAnswer.Received(200, [])) : Finish(call, handle, jobs);
    }

    /// <summary>The part that has arrived, 0 to 1. A failed load has none.</summary>
    public float Progress => IsHere ? 1 : call?.Progress ?? 0;

    /// <summary>How it went. The content itself is not in it.</summary>
    public Task<WebAnswer> Answer { get; }

    /// <summary>Opened when it is first asked for; null before the end and after a failure.</summary>
    public Bundle? Bundle => bundle ??= IsHere ? open!() : null;

    bool IsHere => Answer is { IsCompletedSuccessfully: true, Result.Result: WebResult.Success };

    async Task<WebAnswer> Finish(WebCall call, Action<byte[]> handle, Jobs jobs)
    {
        var answer = await call.Answer;
        try
        {
            if (answer.Result != WebResult.Success) return answer;
            await jobs.Run(() => handle(answer.Bytes));
            return answer with { Bytes = [] };
        }
        catch (Exception e)
        {
            // A damaged bundle, or a full disk.
            return new(WebResult.DataError, answer.Status, [], e.Message);
        }
        finally
        {
            this.call = null;       // it would keep the whole content in memory
        }
    }
}
