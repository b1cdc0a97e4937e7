using Engine;
using Halvark;

namespace Desktop.Tests;

public class DesktopNotificationTests
{
    [Fact]
    public void What_is_scheduled_outlives_the_run_and_comes_at_its_time_if_the_player_allows_it()
    {
        using var first = new TestHost();
        first.Frame(0.1);
        var center = new DesktopNotifications();
        var now = first.App.Clock.GetLocalNow().DateTime;
        center.Send(new(1, "a", "Once", "", now.AddSeconds(30)));
        center.Send(new(2, "a", "Daily", "", now.AddSeconds(-5)) { RepeatInterval = TimeSpan.FromSeconds(60) });
        center.Send(new(3, "a", "Missed", "", now.AddSeconds(1)));

        using var second = first.Restart();
        second.Frame(5);
        center = new();
        var received = new List<int>();
        center.Received += intent => received.Add(intent.Id);
        var answer = center.RequestPosting();
        second.Frame(0.1);
        second.Click(second.App.Scenes.Find("Yes")!);
        Assert.Equal(NotificationPostingStatus.Allowed, second.Complete(answer));

        second.Advance(40);
        Assert.Equal([1], received);
        for (var seconds = 0; seconds < 130 && received.Count < 3; seconds++) second.Advance(1);
        Assert.Equal([1, 2, 2], received);

        second.Advance(1);

        // The game does so when the player comes back, which is what the click begins with.
        center.CancelAll();
        second.Click(second.App.Scenes.Find("Paper")!);
        Assert.Equal(2, center.LastOpened?.Id);
    }

    [Fact]
    public void The_push_service_knows_the_installation_by_one_token()
    {
        using var game = new ServedGame().Start();
        game.Host.Complete(SDK.GameServer.InitCallTask);
        game.Host.Advance(1);
        game.Restart();
        game.Host.Complete(SDK.GameServer.InitCallTask);
        game.Host.Advance(1);
        Assert.NotEmpty(SDK.PushNotifications.PushToken!);
        Assert.Equal(SDK.PushNotifications.PushToken, game.Server.Accounts.Install(SDK.GameServer.InstallId).PushToken);
        Assert.Single(game.Requests.Where(request => request.Path.EndsWith("push_tokens/submit")).Select(request => (string?)request.Body["push_token"]).Distinct());
    }
}
