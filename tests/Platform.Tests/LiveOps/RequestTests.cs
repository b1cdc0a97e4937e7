/*
 * Checks the order in which requests go out, how they are repeated after failures or silence, and
 * how answers are read and logged. Most tests run the whole client through LiveOpsPlayer and look
 * at the paths and times it recorded. Two go deeper: one runs a bare request handler, FailingOnce,
 * and one calls the HTTP client directly.
 */
using Engine;

namespace Halvark.LiveOpsClient.Tests;

public class RequestTests
{
    [Fact]
    public void The_player_is_introduced_first_then_come_the_triggers_and_the_catalogue_last()
    {
        using var player = new LiveOpsPlayer()
            .Answer("/api/v1/init", 0.5, "{}").Answer("/api/v1/campaigns", 0.5, "{}").Answer("/api/v1/catalog", """{"catalog": {"id": 7}}""");
        var client = player.Client;
        client.SetAttribute("saga_current_level", 5);
        client.Trigger("app_open");
        client.Trigger("saga_view", new() { ["coin_balance"] = 12 });

        client.Init("install-1").Forget();
        // The catalogue has to wait for two requests of half a second each, and none is stored, so
        // this load comes back empty. The 0.6 seconds below let the waiting requests through.
        var shop = player.Host.Complete(client.LoadShopAsync(), within: 1);
        Assert.Equal((null, false), (shop.Shop, shop.RequestWasSuccessful));
        player.Host.Advance(0.6);
        shop = player.Host.Complete(client.LoadShopAsync());

        Assert.Equal((7, true), (shop.Shop!.Id, shop.RequestWasSuccessful));
        // Two loads of the shop led to a single catalogue request.
        Assert.Equal(["/api/v1/init", "/api/v1/campaigns", "/api/v1/catalog"], player.Requests.Select(request => request.Path));
        Assert.Equal("""[{"key":"saga_current_level","arguments":{"value":5}}]""", Compact("/api/v1/init", "attributes"));
        Assert.Equal("""[{"key":"app_open","arguments":{}},{"key":"saga_view","arguments":{"coin_balance":12}}]""", Compact("/api/v1/campaigns", "triggers"));
        // The attribute was delivered with the first request, so later ones do not carry it.
        Assert.Equal("[]", Compact("/api/v1/catalog", "attributes"));
        string[] members =
            ["app_id", "install_id", "account_id", "app_version", "platform", "sdk_version", "attributes", "triggers", "language_code", "utc_offset", "idfv"];
        Assert.Equal(members, player.LastBody("/api/v1/init").Properties().Select(member => member.Name));

        string Compact(string path, string member) => player.LastBody(path)[member]!.ToString(Newtonsoft.Json.Formatting.None);
    }

    [Fact]
    public void The_first_request_is_repeated_at_growing_distances_after_every_kind_of_failure()
    {
        // The failures are no network, text that is not JSON, a list in place of an object, and a
        // member of the wrong type. The fifth answer is good and ends the repeats.
        using var player = new LiveOpsPlayer().Answer("/api/v1/init", "", "<html>", "[]", """{"catalog": 5}""", "{}");
        var isKnown = player.Client.Init("install-1");
        player.Host.Complete(isKnown, within: 20);

        // Pairs each request with the one after it. Four failures give pauses of 1, 2, 3 and 4
        // seconds, ten in all, which fits the limit of 20.
        Assert.Equal([1, 2, 3, 4], player.Requests.Zip(player.Requests.Skip(1), (a, b) => Math.Round(b.Time - a.Time)));
    }

    [Fact]
    public void A_server_that_never_answers_is_asked_again()
    {
        using var player = new LiveOpsPlayer().Answer("/api/v1/init", delay: 1e6, "{}");
        var isKnown = player.Client.Init("install-1");
        player.Host.Advance(1);
        // Registered while the first request hangs, for the repeat to find. The 62 seconds below
        // must cover both the time limit of the hanging request and the pause after it.
        player.Answer("/api/v1/init", "{}");

        player.Host.Complete(isKnown, within: 62);
    }

    [Fact]
    public void An_endpoint_goes_on_after_an_exception()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var handler = new FailingOnce();
        handler.Invoke();
        host.Advance(0.1);

        // This call could not finish if the failed one still held the request token.
        host.Complete(handler.InvokeAsync());

        Assert.True(handler.RequestToken.IsFree);
        Assert.Equal(2, handler.Calls);
    }

    /// <summary>
    /// An empty body with status 200 completes without data and is not successful. A 404 is read as
    /// an error object and fails if it is not JSON, while the body of a 503 is not read into
    /// anything. Status 0 means that no answer is registered at all.
    /// </summary>
    [Theory]
    [InlineData(200, """{"catalog": null}""", "Completed with data, successful")]
    [InlineData(200, "", "Completed")]
    [InlineData(200, "<html>", "Failed")]
    [InlineData(404, "{}", "ServerError with error")]
    [InlineData(404, "<html>", "Failed")]
    [InlineData(503, "{}", "Completed")]
    [InlineData(0, "", "Failed")]
    public void The_status_decides_how_an_answer_is_read(int status, string body, string expected)
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        if (status != 0) host.Web.On("POST", "https://a.invalid/v/ping", _ => WebAnswer.Received(status, body));
        // The base ends in a slash and the path begins with one, yet the request must arrive at
        // /v/ping, so the path is appended to the base and not resolved from the root.
        var client = new EngineHttpClient(new("https://a.invalid/v/"), new());

        var response = host.Complete(client.SendAsync<LiveOpsResponse, ErrorResponse>("/ping", HttpMethod.Post, new LiveOpsRequest()));

        var read = response.StatusCode + (response.Data != null ? " with data" : response.ErrorData != null ? " with error" : "");
        Assert.Equal(expected, response.IsSuccessful ? read + ", successful" : read);
        Assert.Equal(status, response.HttpStatusCode);
    }

    [Fact]
    public void Nobody_can_buy_with_what_the_log_holds()
    {
        // The first secret holds an escaped quote and the second is cut off before its closing
        // quote. Masking that stops at the first quote, or needs a last one, would let part of
        // them through, hence the search for both halves.
        using var player = new LiveOpsPlayer().Answer("/api/v1/init", """{"catalog": {"id": "x", "intent_jwt": "se\"cret"}}""", "{\"intent_jwt\":\"secr");
        player.Client.DebugLogsEnabled = true;
        player.Start();
        player.Host.Advance(3);

        // Proves that the log has something about these answers; on an empty log the next check
        // would pass for nothing.
        Assert.Contains(player.Host.Log, line => line.Text.Contains("Failed to deserialize response"));
        Assert.DoesNotContain(player.Host.Log, line => line.Text.Contains("secr") || line.Text.Contains("cret"));
    }

    sealed class FailingOnce() : BaseRequestHandler(RequestOrder.Waiting)
    {
        public int Calls { get; private set; }

        protected override async Task HandleAsync()
        {
            // Waiting a frame makes the exception arise later, in the awaited task, and not within
            // the call to Invoke.
            await Wait.NextFrame();
            if (++Calls == 1) throw new InvalidOperationException("once");
        }
    }
}
