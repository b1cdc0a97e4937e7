/*
 * Checks what becomes of a web request, over a real connection and with the fake web. Ask starts a
 * LoopbackServer with one raw reply, sends a request through a host with RealWeb, and drives that
 * host until the answer is there. The last test needs no server: it registers answers on the
 * host's fake web and moves game time forward by hand.
 */
using System.Text;

namespace Engine.Tests.Net;

public class WebTests
{
    static WebAnswer Ask(string? reply, Func<string, WebRequest>? request = null, Action<string>? seen = null)
    {
        using var server = new LoopbackServer(text =>
        {
            seen?.Invoke(text);
            return reply;
        });
        using var host = new TestHost(new() { RealWeb = true });
        var thread = Environment.CurrentManagedThreadId;
        var call = host.App.Web.Send(request?.Invoke(server.Url) ?? new("GET", server.Url));
        var answeredOn = 0;
        // A synchronous continuation runs on the thread that completes the task, so this shows
        // that the answer is handed over on the thread that drives the host.
        call.Answer.ContinueWith(_ => answeredOn = Environment.CurrentManagedThreadId, TaskContinuationOptions.ExecuteSynchronously);
        var answer = host.Complete(call.Answer);
        Assert.Equal(thread, answeredOn);
        Assert.True(call.IsDone);
        return answer;
    }

    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 2\r\n\r\nhi", WebResult.Success, 200, "hi")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Encoding: gzip\r\nContent-Length: 4\r\n\r\n\u001fzip", WebResult.Success, 200, "\u001fzip")]
    [InlineData("HTTP/1.1 404 Gone\r\nContent-Length: 3\r\n\r\nwhy", WebResult.ProtocolError, 404, "why")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\ncut", WebResult.ConnectionError, 0, "")]
    [InlineData("nonsense\r\n\r\n", WebResult.DataError, 0, "")]
    [InlineData("", WebResult.ConnectionError, 0, "")]
    public void An_answer_tells_what_came_of_the_request(string reply, WebResult result, int status, string text)
    {
        var answer = Ask(reply);
        Assert.Equal((result, status, text), (answer.Result, answer.Status, answer.Text));
        Assert.Equal(result == WebResult.Success, answer.Error == null);
    }

    [Fact]
    public void Headers_and_body_are_sent_as_given()
    {
        var seen = "";
        // The body ends in a full stop because LoopbackServer reads a POST until it sees one;
        // without it the server would wait for more.
        Ask("HTTP/1.1 204 Empty\r\n\r\n", url => new("POST", url + "a?b=c%20d")
        {
            Body = Encoding.UTF8.GetBytes("{}."),
            Headers = { ["Content-Type"] = "application/json", ["X-Token"] = "t" },
        }, text => seen = text);
        Assert.StartsWith("POST /a?b=c%20d HTTP/1.1\r\n", seen);
        Assert.Contains("Content-Type: application/json\r\n", seen);
        Assert.Contains("X-Token: t\r\n", seen);
        Assert.EndsWith("\r\n\r\n{}.", seen);
    }

    /// <summary>
    /// With MostBytes = 10, a body of 11 bytes is refused whether its length is announced or ends
    /// with the connection, and one of exactly 10 passes.
    /// </summary>
    [Theory]
    [InlineData("Content-Length: 11\r\n\r\n12345678901", WebResult.DataError)]
    [InlineData("\r\n12345678901", WebResult.DataError)]
    [InlineData("\r\n1234567890", WebResult.Success)]
    public void An_answer_without_an_end_is_given_up(string reply, WebResult result) =>
        Assert.Equal(result, Ask($"HTTP/1.1 200 OK\r\n{reply}", url => new("GET", url) { MostBytes = 10 }).Result);

    [Fact]
    public void What_gets_no_answer_is_a_connection_error_and_never_a_fault()
    {
        // A null reply keeps the connection open, so only the timeout can end this request.
        Assert.Equal(WebResult.ConnectionError, Ask(null, url => new("GET", url) { Timeout = 0.05 }).Result);
        Assert.Equal(WebResult.ConnectionError, Ask(null, _ => new("GET", "file:///etc/passwd")).Result);
        Assert.Equal(WebResult.ConnectionError, Ask(null, _ => new("GET", "no address")).Result);
    }

    [Fact]
    public void The_fake_web_answers_in_game_time()
    {
        using var host = new TestHost();
        host.Web.On("GET", "http://a/b", _ => WebAnswer.Received(500, "old"));
        // The second registration replaces the first. It matches without the query, yet the
        // handler receives the whole address.
        host.Web.On("GET", "http://a/b", request => WebAnswer.Received(200, request.Url), delay: 0.5);
        var call = host.App.Web.Send(new("GET", "http://a/b?c=1"));
        var cancelled = host.App.Web.Send(new("GET", "http://a/b"));
        var late = host.App.Web.Send(new("GET", "http://a/b") { Timeout = 0.3 });
        // Nothing is registered for POST, which ends as a connection error, though not yet when
        // Send returns.
        var other = host.App.Web.Send(new("POST", "http://a/b"));
        Assert.False(other.IsDone);

        host.Advance(0.4);
        cancelled.Cancel();
        Assert.False(call.IsDone);
        Assert.Equal(WebResult.ConnectionError, late.Answer.Result.Result);
        Assert.Equal(WebResult.ConnectionError, other.Answer.Result.Result);

        // Time is now 0.6, past the delay of 0.5, so the cancelled call would have been answered
        // too.
        host.Advance(0.2);
        Assert.Equal("http://a/b?c=1", call.Answer.Result.Text);
        Assert.Equal(WebResult.ConnectionError, cancelled.Answer.Result.Result);
    }
}
