using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests.Net;

/// <summary>Answers each connection on the loopback address with raw text, so that it can break every rule.</summary>
sealed class LoopbackServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Func<string, string?> answer;

    /// <param name="answer">From the whole request to the whole answer; null never answers.</param>
    public LoopbackServer(Func<string, string?> answer)
    {
        this.answer = answer;
        listener.Start();
        _ = Serve();
    }

    public string Url => $"http://{listener.LocalEndpoint}/";

    public void Dispose() => listener.Dispose();

    async Task Serve()
    {
        while (true)
        {
            using var client = await listener.AcceptTcpClientAsync().ConfigureAwait(false);
            var stream = client.GetStream();
            var request = "";
            var buffer = new byte[4096];
            while (!request.Contains("\r\n\r\n") || (request.Contains("POST") && !request.EndsWith('.')))
                request += Encoding.Latin1.GetString(buffer, 0, await stream.ReadAsync(buffer).ConfigureAwait(false));
            if (answer(request) is { } text) await stream.WriteAsync(Encoding.Latin1.GetBytes(text)).ConfigureAwait(false);
            else await stream.ReadAsync(buffer).ConfigureAwait(false);
        }
    }
}
