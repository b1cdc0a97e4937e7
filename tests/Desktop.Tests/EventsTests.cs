/*
 * Logs two events in a running game and reads them back from the server's file, which holds one
 * JSON object on each line.
 */
using Halvark;

namespace Desktop.Tests;

public class EventsTests
{
    [Fact]
    public void The_server_keeps_all_events_in_a_file_that_can_be_read()
    {
        using var game = new ServedGame().Start();
        SDK.Analytics.LogEvent("One");
        SDK.Analytics.LogEvent("Two", "step", "2");
        game.Host.Advance(10);

        var events = File.ReadAllLines(game.Server.EventsFile).Select(JSON.DeserializeObject).ToList();
        // Events under other names are ignored, but these two must keep their order.
        Assert.Equal("One Two", string.Join(' ', events.Select(e => (string?)e["name"]).Where(name => name is "One" or "Two")));
        Assert.Equal("2", (string?)events.Single(e => (string?)e["name"] == "Two")["argument_value"]);
        Assert.Empty(game.Errors);
    }
}
