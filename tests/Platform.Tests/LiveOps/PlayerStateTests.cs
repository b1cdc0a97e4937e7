/*
 * Checks which attributes and triggers the client still has to tell the server, across requests,
 * program runs and changes of player. The tests set facts on the client, let the host's clock run
 * and read the body of the last request to a path. A fact stays pending until a request that
 * carried it succeeds, and is then not sent again.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient.Tests;

public class PlayerStateTests
{
    [Fact]
    public void Triggers_and_attributes_survive_a_program_that_is_killed()
    {
        using var player = new LiveOpsPlayer();
        player.Client.SetAttribute("variants", new[] { 3, 4 });
        player.Client.Trigger(new PaymentSuccessTrigger(4.99f, "general"));
        // This run has no answers registered, so nothing is delivered before the program is
        // killed.
        player.Start();
        player.Restart(killed: true);
        // The empty text stands for no network, so the first campaign request fails and has to be
        // repeated.
        player.Answer("/api/v1/init", "{}").Answer("/api/v1/campaigns", "", "{}");
        player.Start();
        player.Host.Advance(3);

        Assert.Equal(["/api/v1/init", "/api/v1/campaigns", "/api/v1/campaigns"], player.Requests.Select(request => request.Path));
        Assert.Equal("[3,4]", player.LastBody("/api/v1/init")["attributes"]![0]!["arguments"]!["value"]!.ToString(Formatting.None));
        // This body is that of the repeated request, so the trigger outlived the kill and the
        // failure.
        Assert.Equal("""{"key":"payment_success","arguments":{"price":4.99,"section":"general"}}""",
            player.LastBody("/api/v1/campaigns")["triggers"]![0]!.ToString(Formatting.None));
        player.Restart();
        player.Answer("/api/v1/init", "{}");
        player.Start();
        // Both facts were delivered in the run before, so no campaign request is made and no
        // attribute is left.
        Assert.Equal(["/api/v1/init"], player.Requests.Select(request => request.Path));
        Assert.Empty(player.LastBody("/api/v1/init")["attributes"]!);
    }

    [Fact]
    public void What_comes_while_a_request_is_under_way_goes_with_the_next_one()
    {
        // Start lasts one second, enough for the first request to end, so the attributes set after
        // it must travel with the campaign request. That one takes a second, which leaves time to
        // change things half way.
        using var player = new LiveOpsPlayer().Answer("/api/v1/init", "{}").Answer("/api/v1/campaigns", delay: 1, "{}");
        player.Start();
        player.Client.SetAttribute("level", 5);
        player.Client.SetAttribute("language", "en");
        var first = player.Client.Trigger("game_start");
        player.Host.Advance(0.5);
        player.Client.SetAttribute("level", 6);
        var second = player.Client.Trigger("game_end");

        player.Host.Complete(first.Task);
        Assert.False(second.Task.IsCompleted);
        player.Host.Complete(second.Task);

        var body = player.LastBody("/api/v1/campaigns");
        Assert.Equal("game_end", (string?)Assert.Single(body["triggers"]!)["key"]);
        // "language" went with the first request and is not repeated; "level" changed to 6
        // meanwhile and has to go again.
        Assert.Equal("""[{"key":"level","arguments":{"value":6}}]""", body["attributes"]!.ToString(Formatting.None));
    }

    /// <summary>
    /// Naming a player who had no id keeps the facts, while going from "a" to no id counts as a
    /// change and drops them.
    /// </summary>
    [Theory]
    [InlineData(null, "a", 1)]
    [InlineData("a", "a", 1)]
    [InlineData("a", "b", 0)]
    [InlineData("a", null, 0)]
    public void Another_player_is_not_told_of_this_ones_facts(string? before, string? after, int pending)
    {
        using var player = new LiveOpsPlayer().Answer("/api/v1/init", "{}");
        player.Client.SetUserId(before);
        player.Client.SetAttribute("level", 5);
        player.Client.SetUserId(after);
        player.Start();

        Assert.Equal(after ?? "", (string?)player.LastBody("/api/v1/init")["account_id"]);
        Assert.Equal(pending, player.LastBody("/api/v1/init")["attributes"]!.Count());
    }

    [Fact]
    public void A_stored_payment_can_be_told_later()
    {
        var stored = JSON.Serialize(new PaymentSuccessTrigger(4.99f, "general"));

        var trigger = JSON.Deserialize<PaymentSuccessTrigger>(stored)!;

        // The stored form calls the trigger's key "name", where requests call it "key". The price
        // must stay 4.99 and not widen to 4.98999977.
        Assert.Equal("""{"name":"payment_success","arguments":{"price":4.99,"section":"general"}}""", JSON.Serialize(trigger));
    }
}
