/*
 * Runs each request on a background task and hands its answer to the main thread, where the
 * WebCall is completed. Send returns the call at once; Ask builds the message, reads the body up
 * to a limit and turns failures into a WebAnswer, so that the call completes either way. The kind
 * of connection is looked up separately and remembered for a second.
 */
using System.Net;
using System.Net.NetworkInformation;

namespace Engine;

/// <summary>Sends requests over HTTP. Answers come on the main thread.</summary>
sealed class Web(MainThread mainThread) : IWeb
{
    // Made at the first request: the program starts without it.
    readonly Lazy<HttpClient> client = new(() => new(new SocketsHttpHandler
    {
        AutomaticDecompression = DecompressionMethods.None,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        UseCookies = false,
    })
    { Timeout = Timeout.InfiniteTimeSpan });

    /// <summary>
    /// Requests whose answer is not posted yet. Tasks change it on other threads, hence the
    /// Interlocked calls.
    /// </summary>
    int open;
    Connection connection;
    long nextLook;

    /// <summary>Looks once a second at most, since the look takes a good part of a frame's time.</summary>
    public Connection Connection
    {
        get
        {
            if (Environment.TickCount64 < nextLook) return connection;
            nextLook = Environment.TickCount64 + 1000;
            return connection = Look();
        }
    }

    public WebCall Send(WebRequest request)
    {
        // The only time limit, as the client's own is infinite. It runs from here and covers the
        // body as well as the headers.
        var stop = new CancellationTokenSource(TimeSpan.FromSeconds(request.Timeout));
        var call = new WebCall(stop.Cancel);
        Interlocked.Increment(ref open);
        Task.Run(async () =>
        {
            var answer = await Ask(request, call, stop.Token);
            // Posted before the count falls, so whoever sees the lower count in WaitForAnswer
            // finds the answer already queued.
            mainThread.Post(_ =>
            {
                call.Complete(answer);
                stop.Dispose();
            }, null);
            Interlocked.Decrement(ref open);
        });
        return call;
    }

    /// <summary>For tests against a real server: waits a little for an answer that is on its way.</summary>
    internal void WaitForAnswer(TimeSpan atMost)
    {
        // Waits until the count falls below its present value, not for all requests: with 3 open,
        // 2 is enough. With none open it returns at once.
        var before = open;
        if (before > 0) SpinWait.SpinUntil(() => Volatile.Read(ref open) < before, atMost);
    }

    async Task<WebAnswer> Ask(WebRequest request, WebCall call, CancellationToken stop)
    {
        try
        {
            using var message = Message(request);
            // Returns once the headers are in, which leaves the body to Read, with its size limit
            // and progress.
            using var response = await client.Value.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stop);
            return WebAnswer.Received((int)response.StatusCode, await Read(response.Content, request.MostBytes, call, stop));
        }
        catch (OperationCanceledException)
        {
            // The caller's cancel and the timeout use the same token, so both end here.
            return WebAnswer.None("The request was cancelled or took too long.");
        }
        catch (Exception e) when (e is InvalidDataException or HttpRequestException { HttpRequestError: HttpRequestError.InvalidResponse })
        {
            return WebAnswer.None(e.Message) with { Result = WebResult.DataError };
        }
        catch (Exception e)
        {
            // Also takes a malformed address or a refused scheme, since Message runs inside the
            // try.
            return WebAnswer.None(e.GetBaseException().Message);
        }
    }

    static Connection Look()
    {
        try
        {
            if (!NetworkInterface.GetIsNetworkAvailable()) return Connection.None;
            var open = NetworkInterface.GetAllNetworkInterfaces()
                .Where(way => way.OperationalStatus == OperationalStatus.Up)
                .Select(way => way.NetworkInterfaceType)
                .Where(type => type is not (NetworkInterfaceType.Loopback or NetworkInterfaceType.Tunnel))
                .ToList();
            // TrueForAll is true for an empty list, so the count is checked too: with no interface
            // left after the filter, the result is LocalNetwork.
            var isPhone = open.Count > 0 && open.TrueForAll(type => type is NetworkInterfaceType.Wwanpp or NetworkInterfaceType.Wwanpp2);
            return isPhone ? Connection.PhoneNetwork : Connection.LocalNetwork;
        }
        catch (NetworkInformationException)
        {
            // A system that does not tell may have a connection all the same: whoever needs one tries.
            return Connection.LocalNetwork;
        }
    }

    static HttpRequestMessage Message(WebRequest request)
    {
        var address = new Uri(request.Url, UriKind.Absolute);
        if (address.Scheme != Uri.UriSchemeHttp && address.Scheme != Uri.UriSchemeHttps)
            throw new NotSupportedException($"'{address.Scheme}' addresses are not requested.");
        var message = new HttpRequestMessage(new(request.Verb), address);
        if (request.Body != null) message.Content = new ByteArrayContent(request.Body);
        // The message refuses a content header such as Content-Type, which then goes to the body.
        // Without a body it is dropped.
        foreach (var (name, value) in request.Headers)
        {
            // Those about the body, as its type, stand with the body.
            if (!message.Headers.TryAddWithoutValidation(name, value)) message.Content?.Headers.TryAddWithoutValidation(name, value);
        }

        return message;
    }

    static async Task<byte[]> Read(HttpContent content, int mostBytes, WebCall call, CancellationToken stop)
    {
        await using var from = await content.ReadAsStreamAsync(stop);
        // 0 stands for an unknown length, and then no progress is reported.
        var length = content.Headers.ContentLength ?? 0;
        var all = new MemoryStream();
        var part = new byte[64 * 1024];
        while (await from.ReadAsync(part, stop) is > 0 and var count)
        {
            // Checked before writing, so the buffer never exceeds the limit: with 100000 allowed
            // and 65536 stored, a part of 40000 would make 105536 and throws. Ask reports that as
            // a DataError.
            if (all.Length + count > mostBytes) throw new InvalidDataException($"The answer has more than {mostBytes} bytes.");
            all.Write(part, 0, count);
            if (length > 0) call.Progress = (float)all.Length / length;
        }

        return all.ToArray();
    }
}
