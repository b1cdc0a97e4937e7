using System.Net;
using Engine;
using Halvark;
using Newtonsoft.Json;

namespace Desktop;

/// <summary>
/// Stands in for the maker's game server: it answers on this machine only, and gives out what lies in the content
/// folder. To add an endpoint, add a class that is an <see cref="IEndpoint"/>.
/// </summary>
sealed class LoopbackServer : IDisposable
{
    const int FirstPort = 28460;
    const int LastPort = FirstPort + 199;

    readonly HttpListener listener;
    readonly IEndpoint[] endpoints;
    readonly Dictionary<string, Queue<Failure>> failures = [];
    readonly Lock oneAtATime = new();

    LoopbackServer(HttpListener listener, string address, string contentFolder, Files files)
    {
        this.listener = listener;
        Address = address;
        ContentFolder = contentFolder;
        Accounts = new(files);
        EventsFile = Path.Combine(files.DataFolder, "server", "events.jsonl");
        endpoints = AllOfKind.Make<IEndpoint>();
    }

    /// <summary>Raised on a thread of the server's.</summary>
    public event Action<ServerRequest>? Received;

    /// <summary>Without a slash at its end.</summary>
    public string Address { get; }

    public string ContentFolder { get; }

    public Accounts Accounts { get; }

    /// <summary>All analytics events that were received, one a line.</summary>
    public string EventsFile { get; }

    public static LoopbackServer Start(string contentFolder, Files files)
    {
        // The first port as a rule, since downloaded files are kept by their address.
        for (var port = FirstPort; ; port++)
        {
            var address = $"http://127.0.0.1:{port}";
            var listener = new HttpListener { Prefixes = { address + "/" } };
            try
            {
                listener.Start();
            }
            catch (HttpListenerException) when (port < LastPort)
            {
                continue;
            }

            var server = new LoopbackServer(listener, address, contentFolder, files);
            Task.Run(server.Listen);
            return server;
        }
    }

    /// <summary>Fails the next requests to a path, one for each failure.</summary>
    public void Fail(string path, params Failure[] next)
    {
        lock (oneAtATime) failures[path] = new(next);
    }

    public void Dispose() => listener.Close();

    async Task Listen()
    {
        while (listener.IsListening)
        {
            try
            {
                _ = Serve(await listener.GetContextAsync());
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or InvalidOperationException)
            {
                // Closed while it waited, or a caller that gave up.
            }
        }
    }

    async Task Serve(HttpListenerContext context)
    {
        try
        {
            var path = context.Request.Url!.AbsolutePath;
            using var reader = new StreamReader(context.Request.InputStream);
            var text = await reader.ReadToEndAsync();
            var failure = NextFailure(path);
            if (failure != null) await Task.Delay(failure.Delay);
            if (failure is { CutsConnection: true })
            {
                context.Response.ContentLength64 = 2;
                await context.Response.OutputStream.WriteAsync("{"u8.ToArray());
                context.Response.Abort();
                return;
            }

            var answer = failure?.Answer ?? Answer(path, text);
            context.Response.StatusCode = answer.Status;

            // Without a length each answer waits for 40 ms.
            context.Response.ContentLength64 = answer.Body.Length;
            await context.Response.OutputStream.WriteAsync(answer.Body);
            context.Response.Close();
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or IOException)
        {
            // The caller has gone.
        }
    }

    Failure? NextFailure(string path)
    {
        lock (oneAtATime) return failures.GetValueOrDefault(path)?.TryDequeue(out var failure) == true ? failure : null;
    }

    ServerAnswer Answer(string path, string text)
    {
        lock (oneAtATime)
        {
            try
            {
                var request = new ServerRequest(path, text == "" ? [] : JSON.DeserializeObject(text), this);
                Received?.Invoke(request);
                var endpoint = Array.Find(endpoints, endpoint => path == endpoint.Path || path.StartsWith(endpoint.Path + "/", StringComparison.Ordinal));
                return endpoint?.Answer(request) ?? ServerAnswer.NotFound;
            }
            catch (Refusal refusal)
            {
                return ServerAnswer.Refused(refusal.Code, refusal.Message);
            }
            catch (JsonException e)
            {
                return ServerAnswer.Text(e.Message, 400);
            }
            catch (Exception e)
            {
                return ServerAnswer.Text(e.ToString(), 500);
            }
        }
    }
}
