namespace Engine;

/// <summary>Answers requests in tests. What no <see cref="On"/> answers is a connection error.</summary>
public sealed class FakeWeb : IWeb
{
    readonly List<(string Verb, string Url, Func<WebRequest, WebAnswer> Answer, double Delay)> answers = [];
    readonly List<WebRequest> requests = [];

    public Connection Connection { get; set; } = Connection.LocalNetwork;

    /// <summary>A connection of its own kind: what arrives of an answer, and how many seconds later.</summary>
    public Func<WebRequest, WebAnswer, (WebAnswer Answer, double Delay)>? Way { get; set; }

    /// <summary>All that was sent so far, answered or not.</summary>
    public IReadOnlyList<WebRequest> Requests => requests;

    /// <summary>
    /// Answers an address after a delay in seconds, in place of what was set for it before. One without a query stands
    /// for all queries.
    /// </summary>
    public void On(string verb, string url, Func<WebRequest, WebAnswer> answer, double delay = 0) =>
        answers.Add((verb, url, answer, delay));

    public WebCall Send(WebRequest request)
    {
        requests.Add(request);
        var stop = new CancellationTokenSource();
        var call = new WebCall(stop.Cancel);
        Serve(request, call, stop.Token).Forget();
        return call;
    }

    async Task Serve(WebRequest request, WebCall call, CancellationToken stop)
    {
        var result = WebAnswer.None("Nobody answers.");
        try
        {
            // Never inside the call of Send, like a real answer.
            await Task.Yield();
            var (verb, _, answer, delay) = Connection != Connection.None ? answers.FindLast(a => a.Verb == request.Verb && Covers(a.Url, request.Url)) : default;
            await Wait.Seconds(Math.Min(delay, request.Timeout), stop);
            if (verb != null && delay < request.Timeout) result = answer(request);
            if (Way == null || Connection == Connection.None) return;
            var (late, more) = Way(request, result);
            result = WebAnswer.None("It takes too long.");
            await Wait.Seconds(Math.Min(more, request.Timeout), stop);
            if (more < request.Timeout) result = late;
        }
        finally
        {
            call.Complete(result);
        }
    }

    static bool Covers(string url, string requested) => requested == url || requested.Split('?')[0] == url;
}
