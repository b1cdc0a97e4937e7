/*
 * Covers notifications on the desktop: scheduled ones that outlive the program, the weekly gift on
 * the map, and the token for the push service. The tests pass time by hand through Frame and
 * Advance and use Restart to carry stored data into a new run. Start here prepares a bare scene
 * with AppEvents and the push plugin for the gift test, while the other tests build their own host
 * or game. A notification on display is found in the scene by the name Paper.
 */
using Engine;
using Halvark;
using Tiles;

namespace Desktop.Tests;

public class DesktopNotificationTests
{
    /// <returns>What was opened, and the events of the application.</returns>
    static (Func<string?> Opened, AppEvents Events) Start(TestHost host)
    {
        // Permission is stored before the scene starts, so no question stands in the way of the
        // gift.
        host.App.Preferences.Set("Desktop_NotificationStatus", (int)NotificationPostingStatus.Allowed);
        host.Start(new("Project", _ => new Events()));
        new PushMessages().Register(Plugins.Registered);
        host.Advance(46);
        // Opened is a function because the intent changes after Start has returned; each call asks
        // the plugin again.
        return (() => Plugins.Call<Plugin>("com.halvark.pushnotifications.NotificationManager", "getInstance")!.Call<string>("getLastNotificationIntent"), host.App.Scenes.Lasting.Container.Get<AppEvents>());
    }

    [Fact]
    public void What_is_scheduled_outlives_the_run_and_comes_at_its_time_if_the_player_allows_it()
    {
        using var first = new TestHost();
        first.Frame(0.1);
        var center = new DesktopNotifications();
        var now = first.App.Clock.GetLocalNow().DateTime;
        center.Send(new(1, "a", "Once", "", now.AddSeconds(30)));
        // The first time lies 5 seconds back and the interval is 60, so this one is next due after
        // 55 seconds and then after 115.
        center.Send(new(2, "a", "Daily", "", now.AddSeconds(-5)) { RepeatInterval = TimeSpan.FromSeconds(60) });
        center.Send(new(3, "a", "Missed", "", now.AddSeconds(1)));

        using var second = first.Restart();
        // These five seconds pass before the new run has a center, so number 3, due after one
        // second, is missed and must not be made up for later.
        second.Frame(5);
        center = new();
        var received = new List<int>();
        center.Received += intent => received.Add(intent.Id);
        var answer = center.RequestPosting();
        second.Frame(0.1);
        second.Click(second.App.Scenes.Find("Yes")!);
        Assert.Equal(NotificationPostingStatus.Allowed, second.Complete(answer));

        // About 45 seconds have gone by now: past the 30 of number 1, but short of the 55 of
        // number 2.
        second.Advance(40);
        Assert.Equal([1], received);
        // Stops as soon as the third has come; the 130 seconds only keep a failure from running
        // forever.
        for (var seconds = 0; seconds < 130 && received.Count < 3; seconds++) second.Advance(1);
        Assert.Equal([1, 2, 2], received);

        second.Advance(1);

        // The game does so when the player comes back, which is what the click begins with.
        center.CancelAll();
        // The paper on display can still be clicked after the cancelling, and it reports number 2,
        // the last that came.
        second.Click(second.App.Scenes.Find("Paper")!);
        Assert.Equal(2, center.LastOpened?.Id);
    }

    /// <summary>The game schedules two weeks of them whenever the player looks elsewhere.</summary>
    [Fact]
    public void Many_at_once_do_not_wait_for_the_disk()
    {
        using var host = new TestHost(new() { WorksBesideFrames = true });
        host.Frame(0.1);
        var center = new DesktopNotifications();
        using (var writes = new FrameWrites())
        {
            for (var day = 1; day <= 14; day++) center.Send(new(day, "a", "Daily", "", host.App.Clock.GetLocalNow().DateTime.AddDays(day)));
            // Checked inside the block, while the writes are still being watched: none of the 14
            // calls may have written within a frame.
            Assert.Empty(writes.Names);
        }

        using var next = host.Restart();
        // The last id stands in the file, so the restart did not lose what was still waiting to be
        // written.
        Assert.Contains("\"id\":14", File.ReadAllText(Path.Combine(next.App.Files.DataFolder, "notifications.json")), StringComparison.OrdinalIgnoreCase);
    }

    [Fact]
    public void The_weekly_gift_comes_with_the_map_until_it_is_opened()
    {
        using var host = new TestHost();
        var (opened, appEvents) = Start(host);
        Assert.True(IsShown(host));
        host.Advance(10);
        // The gift has gone by itself after ten seconds. That does not count as closing it, so the
        // next home screen brings it back, whereas after a click on Close it stays away for this
        // run.
        Assert.False(IsShown(host));
        appEvents.InvokeHomeScreenShown();
        Assert.True(IsShown(host));
        host.Advance(1);
        host.Click(host.App.Scenes.Find("Close")!);
        host.Advance(1);
        appEvents.InvokeHomeScreenShown();
        Assert.False(IsShown(host));

        // Not opened in this run: the next one brings it as well.
        using var again = host.Restart();
        (opened, appEvents) = Start(again);
        host.Advance(1);
        again.Click(again.App.Scenes.Find("Paper")!);
        Assert.Contains("weekly_gift", opened());
        again.Advance(2);
        appEvents.InvokeHomeScreenShown();
        Assert.False(IsShown(again));

        using var nextDay = again.Restart();
        nextDay.Frame(24 * 3600);
        Start(nextDay);
        // Once opened, the gift also stays away in a new run a day later.
        Assert.False(IsShown(nextDay));

        static bool IsShown(TestHost host) => host.App.Scenes.Find("Paper") != null;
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
        // The token may be submitted more than once, for example after each start, but it has to
        // be the same one every time.
        Assert.Single(game.Requests.Where(request => request.Path.EndsWith("push_tokens/submit")).Select(request => (string?)request.Body["push_token"]).Distinct());
    }

    sealed class Events : IInstaller
    {
        public void Install(Container container) => container.Single<AppEvents>();
    }
}
