using System.Net;
using System.Net.Sockets;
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

    /// <summary>The game needs three. Who comes later waits, so that no other program can make this one hold any number of requests.</summary>
    const int MostConnections = 32;

    readonly TcpListener listener;
    readonly IEndpoint[] endpoints;
    readonly Dictionary<string, Queue<Failure>> failures = [];
    readonly Lock oneAtATime = new();
    readonly SemaphoreSlim freeConnections = new(MostConnections);
    bool isClosed;

    LoopbackServer(TcpListener listener, string address, string contentFolder, Files files)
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

    /// <summary>How long a request may take to arrive.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(10);

    public Accounts Accounts { get; }

    /// <summary>All analytics events that were received, one a line.</summary>
    public string EventsFile { get; }

    public static LoopbackServer Start(string contentFolder, Files files)
    {
        // The first port as a rule, since downloaded files are kept by their address.
        for (var port = FirstPort; ; port++)
        {
            var listener = new TcpListener(IPAddress.Loopback, port);
            try
            {
                listener.Start();
            }
            catch (SocketException) when (port < LastPort)
            {
                continue;
            }

            var server = new LoopbackServer(listener, $"http://127.0.0.1:{port}", contentFolder, files);
            Task.Run(server.Listen);
            return server;
        }
    }

    /// <summary>Fails the next requests to a path, one for each failure.</summary>
    public void Fail(string path, params Failure[] next)
    {
        lock (oneAtATime) failures[path] = new(next);
    }

    /// <summary>Nothing is answered or written any more when this ends.</summary>
    public void Dispose()
    {
        listener.Dispose();
        lock (oneAtATime) isClosed = true;
    }

    async Task Listen()
    {
        try
        {
            while (true)
            {
                await freeConnections.WaitAsync();
                _ = Serve(await listener.AcceptTcpClientAsync());
            }
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException)
        {
            // Closed while it waited.
        }
    }

    async Task Serve(TcpClient client)
    {
        using var connection = client;
        using var patience = new CancellationTokenSource(Patience);
        try
        {
            var exchange = new HttpExchange(client.GetStream());
            if (await exchange.Read(patience.Token) is { } refusal)
            {
                await exchange.Write(refusal, [], patience.Token);
                return;
            }

            var failure = NextFailure(exchange.Path);
            if (failure != null) await Task.Delay(failure.Delay);
            if (failure is { CutsConnection: true })
            {
                await exchange.Write(200, "{"u8.ToArray(), patience.Token, length: 2);
                return;
            }

            var answer = failure?.Answer ?? Answer(exchange.Path, exchange.Body);
            await exchange.Write(answer.Status, answer.Body, patience.Token);
        }
        catch (Exception e) when (e is IOException or SocketException or OperationCanceledException)
        {
            // The caller has gone or is too slow.
        }
        finally
        {
            freeConnections.Release();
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
            if (isClosed) return ServerAnswer.NotFound;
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
            catch (Exception e) when (e is JsonException or InvalidCastException or FormatException or ArgumentException or OverflowException)
            {
                return ServerAnswer.Text("The request makes no sense.", 400);
            }
            catch (Exception e)
            {
                Console.Error.WriteLine(e);
                return ServerAnswer.Text("The server has failed.", 500);
            }
        }
    }
}
