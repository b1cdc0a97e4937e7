using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Desktop.Tests;

public class ServerLimitsTests
{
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
    [InlineData("nonsense\r\n\r\n", "HTTP/1.1 400")]
    [InlineData("POST /api/v4/init HTTP/1.1\r\nContent-Le", "")]
    [InlineData("POST /api/v4/init HTTP/1.1\r\nContent-Length: 20\r\n\r\n{", "")]
    public void A_request_that_is_too_long_too_slow_or_of_a_web_page_is_refused(string request, string answer)
    {
        using var game = new ServedGame();
        game.Server.Patience = TimeSpan.FromSeconds(0.3);
        using var client = new TcpClient { ReceiveTimeout = 5000 };
        client.Connect(IPAddress.Loopback, new Uri(game.Server.Address).Port);

        client.GetStream().Write(Encoding.ASCII.GetBytes(request));
        // Ends when the server has hung up.
        var text = new StreamReader(client.GetStream()).ReadToEnd();

        Assert.StartsWith(answer, text);
        Assert.Equal(answer == "", text == "");
    }
}
