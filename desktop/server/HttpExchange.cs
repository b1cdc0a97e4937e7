using System.Globalization;
using System.Text;

namespace Desktop;

/// <summary>Reads one request from a connection and writes its answer. Nobody can make it read or wait without an end.</summary>
sealed class HttpExchange(Stream stream)
{
    const int MostHeadBytes = 16 << 10;

    /// <summary>The game sends 20 kB at most: fifty analytics events, or a request for help.</summary>
    const int MostBodyBytes = 256 << 10;

    /// <summary>Without its query.</summary>
    public string Path { get; private set; } = "";

    public string Body { get; private set; } = "";

    /// <summary>The status with which to refuse the request, or null once it was read.</summary>
    public async Task<int?> Read(CancellationToken stop)
    {
        var received = new byte[MostHeadBytes];
        int count = 0, end;
        while ((end = received.AsSpan(0, count).IndexOf("\r\n\r\n"u8)) < 0)
        {
            if (count == received.Length) return 431;
            var more = await stream.ReadAsync(received.AsMemory(count), stop);
            if (more == 0) throw new EndOfStreamException();
            count += more;
        }

        var lines = Encoding.Latin1.GetString(received, 0, end).Split("\r\n");
        if (lines[0].Split(' ') is not [_, ['/', ..] target, _]) return 400;
        // Only browsers name where a request comes from: no web page has any business here.
        if (Header(lines, "Origin") != null) return 403;
        // Nor one whose own name was made to lead to this machine.
        if (Header(lines, "Host")?.Split(':')[0] is not (null or "127.0.0.1" or "localhost")) return 403;
        if (!int.TryParse(Header(lines, "Content-Length") ?? "0", NumberStyles.None, CultureInfo.InvariantCulture, out var length) || length > MostBodyBytes) return 413;

        var body = new byte[length];
        var early = received.AsSpan(end + 4, Math.Min(count - end - 4, length));
        early.CopyTo(body);
        await stream.ReadExactlyAsync(body.AsMemory(early.Length), stop);
        (Path, Body) = (target.Split('?')[0], Encoding.UTF8.GetString(body));
        return null;
    }

    public async Task Write(int status, byte[] body, CancellationToken stop, int? length = null)
    {
        var head = $"HTTP/1.1 {status} -\r\nContent-Length: {length ?? body.Length}\r\nConnection: close\r\n\r\n";
        await stream.WriteAsync((byte[])[.. Encoding.ASCII.GetBytes(head), .. body], stop);
    }

    static string? Header(string[] lines, string name) => lines.Skip(1)
        .Where(line => line.StartsWith(name + ":", StringComparison.OrdinalIgnoreCase))
        .Select(line => line[(name.Length + 1)..].Trim())
        .FirstOrDefault();
}
