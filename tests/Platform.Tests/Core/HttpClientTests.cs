/*
 * Checks how EngineHttpClient builds a request and reads its answer, and how Secrets.Mask hides
 * values before text is logged. The status picks the type a body is read as, reward or error, and
 * a body that cannot be read turns the result into a failure. The masking works on plain text, so
 * it also covers JSON that is cut off.
 */
using System.Globalization;
using System.Text;
using Engine;

namespace Halvark.Tests;

public class HttpClientTests
{
    [Theory]
    [InlineData(200, """{"reward_type": "coins"}""", "successful data")]
    [InlineData(200, " ", "successful data")]
    [InlineData(200, "<html>", "failed")]
    [InlineData(204, "{}", "data")]
    [InlineData(422, """{"code": 5}""", "error")]
    [InlineData(422, "<html>", "failed")]
    [InlineData(503, """{"code": 5}""", "")]
    [InlineData(0, "", "failed")]
    public void The_status_decides_how_an_answer_is_read(int status, string body, string read)
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        // Status 0 means that nothing was registered and so no server answered.
        if (status != 0) host.Web.On("POST", "https://a.invalid/ping", _ => WebAnswer.Received(status, body));
        var client = new EngineHttpClient(new("https://a.invalid/"));

        var response = host.Complete(client.SendAsync<Reward, GameServerErrorResponse>("/ping", HttpMethod.Post, new GameServerRequest()));

        Assert.Equal(status, response.HttpStatusCode);
        Assert.Equal(read, string.Join(' ', new[]
        {
            response.IsSuccessful ? "successful" : "",
            response.StatusCode == StatusCode.Failed ? "failed" : "",
            response.Data != null ? "data" : "",
            response.ErrorData != null ? "error" : "",
        }.Where(word => word != "")));
    }

    [Fact]
    public void Requests_carry_their_query_or_body_and_the_keys_that_were_set()
    {
        // German writes 2.5 as "2,5". The query below has to keep the point whatever the culture.
        using var host = new TestHost(new() { Culture = CultureInfo.GetCultureInfo("de-DE") });
        var client = new EngineHttpClient(new("https://a.invalid/old/path")) { BearerTokenAuthorization = "b1", SignatureKey = "key" };

        host.Complete(client.SendAsync<Reward, GameServerErrorResponse>("/ping", HttpMethod.Get, """{"a": "x y", "n": 2.5}"""));
        host.Complete(client.SendAsync<Reward, GameServerErrorResponse>("/ping", HttpMethod.Put, "The quick brown fox jumps over the lazy dog", signed: true));

        var (get, put) = (host.Web.Requests[0], host.Web.Requests[1]);
        // The leading slash replaces the path of the base address, and the JSON fields become an
        // escaped query with no body.
        Assert.Equal(("https://a.invalid/ping?a=x%20y&n=2.5", null), (get.Url, get.Body));
        Assert.Equal(["Authorization: Bearer b1"], get.Headers.Select(header => $"{header.Key}: {header.Value}"));
        Assert.Equal("The quick brown fox jumps over the lazy dog", Encoding.UTF8.GetString(put.Body!));
        // The signature covers the body exactly as sent, and appears only when it is asked for.
        Assert.Equal("f7bc83f430538424b13298e6aa6fb143ef4d59a14946175997479dbc2d1a3cd8", put.Headers["Signature"]);
    }

    /// <summary>
    /// Case of the key and escaped quotes make no difference, a number is replaced by text, and a
    /// value without an end is masked and closed. "tokens_left" only resembles a secret and stays.
    /// </summary>
    [Theory]
    [InlineData("""{"Token": "a\"b", "id": 1}""", """{"Token": "***", "id": 1}""")]
    [InlineData("""{"intent_jwt":"x","push_token":5,"receipt":"{\"a\":\"b\"}"}""", """{"intent_jwt":"***","push_token":"***","receipt":"***"}""")]
    [InlineData("""{"token": "cut o""", """{"token": "***""" + "\"")]
    [InlineData("""{"tokens_left": "3"}""", """{"tokens_left": "3"}""")]
    public void Secrets_are_not_logged(string json, string logged) => Assert.Equal(logged, Secrets.Mask(json));
}
