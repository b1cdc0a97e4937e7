/*
 * Talks to the game's local server over raw TCP sockets, so that malformed, unfinished and
 * oversized requests reach it exactly as written. A test starts a ServedGame, opens clients with
 * Connect, writes with Send and reads with Answer, which needs the server to close the connection.
 * The tests cover the answer to single requests, the number of connections served at once and the
 * growth of stored data.
 */
using System.Net.Sockets;
using System.Text;

namespace Desktop.Tests;

public class ServerLimitsTests
{
    /// <summary>
    /// An empty answer stands for a hang-up without a word, as in the last two cases, whose header
    /// or body breaks off. The announced length decides about 413: 1000000 is refused though two
    /// bytes follow. Header names in lower case must count too.
    /// </summary>
    [Theory]
    [InlineData("POST /api/v4/init HTTP/1.1\r\nContent-Length: 2\r\n\r\n{}", "HTTP/1.1 422")]
    [InlineData("GET /files/config.json?v=1 HTTP/1.1\r\n\r\n", "HTTP/1.1 404")]
    [InlineData("POST /api/v4/init HTTP/1.1\r\norigin: https://page.example\r\nContent-Length: 2\r\n\r\n{}", "HTTP/1.1 403")]
    [InlineData("POST /api/v4/init HTTP/1.1\r\nhost: page.example:28460\r\nContent-Length: 2\r\n\r\n{}", "HTTP/1.1 403")]
    [InlineData("POST /api/v4/init HTTP/1.1\r\nHost: localhost:28460\r\nContent-Length: 2\r\n\r\n{}", "HTTP/1.1 422")]
    [InlineData("GET /files/%00 HTTP/1.1\r\n\r\n", "HTTP/1.1 400")]
    [InlineData("GET /scrapbooks/2000000000/2026-01-01 HTTP/1.1\r\n\r\n", "HTTP/1.1 400")]
    [InlineData("POST /api/v4/init HTTP/1.1\r\nContent-Length: 12\r\n\r\n{\"token\":[]}", "HTTP/1.1 400")]
    [InlineData("POST /api/v4/init HTTP/1.1\r\nContent-Length: 99999999999\r\n\r\n{}", "HTTP/1.1 413")]
    [InlineData("POST /api/v4/init HTTP/1.1\r\nContent-Length: 1000000\r\n\r\n{}", "HTTP/1.1 413")]
    [InlineData("nonsense\r\n\r\n", "HTTP/1.1 400")]
    [InlineData("POST /api/v4/init HTTP/1.1\r\nContent-Le", "")]
    [InlineData("POST /api/v4/init HTTP/1.1\r\nContent-Length: 20\r\n\r\n{", "")]
    public void A_request_that_is_too_long_too_slow_or_of_a_web_page_is_refused(string request, string answer)
    {
        using var game = new ServedGame();
        // Only who is too slow meets it, also on a busy machine.
        if (answer == "") game.Server.Patience = TimeSpan.FromSeconds(0.3);
        using var client = Connect(game);
        Send(client, request);

        var text = Answer(client);

        Assert.StartsWith(answer, text);
        // Every text starts with "", so the check above proves nothing for the silent cases; this
        // one does.
        Assert.Equal(answer == "", text == "");
    }

    [Fact]
    public void Only_so_many_are_served_at_once_and_the_next_one_waits()
    {
        const string Request = "GET /files/nothing HTTP/1.1\r\n\r\n";
        using var game = new ServedGame();
        // Without this the server could drop the idle clients for being slow, and the next one
        // would be served too early.
        game.Server.Patience = Timeout.InfiniteTimeSpan;
        var idle = Enumerable.Range(0, 32).Select(_ => Connect(game)).ToList();
        using var next = Connect(game);
        Send(next, Request);
        // Poll turns true on data and on a hang-up alike, so false means that the client was
        // neither answered nor turned away.
        Assert.False(next.Client.Poll(TimeSpan.FromSeconds(0.3), SelectMode.SelectRead));

        idle.ForEach(client => client.Dispose());
        Assert.StartsWith("HTTP/1.1 404", Answer(next));
    }

    [Fact]
    public void What_other_programs_send_fills_neither_the_disk_nor_the_memory()
    {
        using var game = new ServedGame();
        var folder = Path.GetDirectoryName(game.Server.EventsFile)!;
        var support = Path.Combine(folder, "support.jsonl");
        Directory.CreateDirectory(folder);
        File.WriteAllText(support, new string(' ', 10_000_001));
        var player = game.Server.Accounts.Install("player").Token;

        Assert.True(Post("/api/v2/requests", """{"comment":"Help"}"""));
        var taken = Enumerable.Range(0, 20).Count(i => Post("/api/v4/install_init", $$"""{"install_id":"{{new string('x', 250_000)}}{{i}}"}"""));

        Assert.Equal("{\"comment\":\"Help\"}\n", File.ReadAllText(support));
        // 15 bodies of about 250,000 characters make some 3.75 million, which fits the range
        // checked below; the other five are refused.
        Assert.Equal(15, taken);
        Assert.InRange(new FileInfo(Path.Combine(folder, "accounts.json")).Length, 1_000_000, 4_000_000);
        // An account from before the flood must still be able to start.
        Assert.True(Post("/api/v4/init", $$"""{"token":"{{player}}"}"""));

        bool Post(string path, string body)
        {
            using var client = Connect(game);
            Send(client, $"POST {path} HTTP/1.1\r\nContent-Length: {body.Length}\r\n\r\n{body}");
            return Answer(client).StartsWith("HTTP/1.1 200");
        }
    }

    /// <summary>
    /// The timeout makes a read fail after 30 seconds if the server never hangs up.
    /// </summary>
    static TcpClient Connect(ServedGame game) => new("127.0.0.1", new Uri(game.Server.Address).Port) { ReceiveTimeout = 30_000 };

    static void Send(TcpClient client, string request) => client.GetStream().Write(Encoding.ASCII.GetBytes(request));

    /// <summary>Ends when the server has hung up.</summary>
    static string Answer(TcpClient client) => new StreamReader(client.GetStream()).ReadToEnd();
}
