/*
 * Plays a whole support request through the user interface: open the form, type a text, send it,
 * and close the window. The served game records the requests it gets, so the test can inspect what
 * was sent.
 */
using Halvark;

namespace Desktop.Tests;

public class SupportTests
{
    [Fact]
    public void What_the_player_writes_reaches_the_desk_with_the_facts_about_the_device()
    {
        using var game = new ServedGame().Start();
        game.Host.Advance(2);
        ZendeskManager.OpenSupport();
        game.Host.Advance(0.2);
        game.Host.Click(game.Host.App.Scenes.Find("Answer")!);
        game.Host.Type("My coins are gone");
        game.Host.Click(game.Host.App.Scenes.Find("Yes")!);
        game.Host.Advance(2);

        var request = Assert.Single(game.Requests, request => request.Path.EndsWith("/requests", StringComparison.Ordinal));
        Assert.Equal("My coins are gone", (string?)request.Body["comment"]);
        Assert.NotEmpty(request.Body["custom_fields"]!);

        // The same button name now closes the window, since the request has already gone out.
        game.Host.Click(game.Host.App.Scenes.Find("Yes")!);
        game.Host.Advance(0.2);
        Assert.False(ZendeskManager.Current.IsZendeskOpen);
    }
}
