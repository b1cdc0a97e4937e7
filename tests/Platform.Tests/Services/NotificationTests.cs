/*
 * Tests push notifications from the SDK's side: permission, opened notifications, scheduled
 * series, channels and the registration of the push token. Start puts a fake Center in place of
 * the system's notification center and then starts the platform. Tests change the Center's state
 * and call ComeToFront, upon which the SDK looks at that state again, while SendFromPlugin plays
 * the callbacks of the native token plugin.
 */
using System.Text;
using Engine;
using Newtonsoft.Json.Linq;

namespace Halvark.Tests;

public class NotificationTests
{
    const string Registration = "https://push.halvark.invalid/api/push_tokens/submit";

    [Fact]
    public void The_permission_is_undecided_until_the_game_asks_and_every_change_is_told_once()
    {
        using var host = new TestHost();
        var center = Start(host);
        var told = new List<PermissionStatus>();
        SDK.PushNotifications.OnPermissionStatusChanged += told.Add;
        // The system already allows notifications, but until the game has asked, the SDK must go
        // on reporting NotDetermined.
        center.PostingStatus = NotificationPostingStatus.Allowed;
        Assert.Equal(PermissionStatus.NotDetermined, SDK.PushNotifications.PermissionStatus);

        Assert.True(host.Complete(SDK.PushNotifications.AskForPermissionsAsync()));
        // Nothing has changed since the question, so this must not tell Authorized again. Of the
        // two calls after the block, likewise, one tells Denied.
        PushNotificationsLifecycleHelper.Instance.ComeToFront();
        center.PostingStatus = NotificationPostingStatus.BlockedForApp;
        PushNotificationsLifecycleHelper.Instance.ComeToFront();
        PushNotificationsLifecycleHelper.Instance.ComeToFront();
        Assert.Equal([PermissionStatus.Authorized, PermissionStatus.Denied], told);
    }

    [Fact]
    public void An_opened_notification_is_told_once_but_to_whoever_comes_late_as_well()
    {
        using var host = new TestHost(new() { ExpectsExceptions = true });
        var center = Start(host);
        var (early, late) = (new List<string>(), new List<string>());
        SDK.PushNotifications.OnPushNotificationOpened += data => early.Add($"{data.NotificationId} {data.Payload.GetValueOrDefault("coins")}");
        center.LastOpened = new(7, "gifts", """{"coins":"20"}""");
        PushNotificationsLifecycleHelper.Instance.ComeToFront();
        // LastOpened still holds notification 7, so the SDK has to remember that it was told.
        PushNotificationsLifecycleHelper.Instance.ComeToFront();
        // The payload is cut off in the middle. The notification is still told, with no coins in
        // its payload, hence "8 " with nothing after the space.
        center.LastOpened = new(8, null, "{cut");
        PushNotificationsLifecycleHelper.Instance.ComeToFront();
        // Subscribes after both were opened and at once receives the latest, 8, but not 7.
        SDK.PushNotifications.OnPushNotificationOpened += data => late.Add(data.NotificationId);

        Assert.Equal(["7 20", "8 "], early);
        Assert.Equal(["8"], late);
        Assert.Equal([7, 8], center.Cancelled);
    }

    [Fact]
    public void A_series_is_a_notification_for_each_day_and_old_channels_go()
    {
        using var host = new TestHost();
        var center = Start(host);
        var start = new DateTime(2026, 3, 5, 18, 0, 0);
        SDK.PushNotifications.SetupCategories([new("a"), new("c")]);
        // The second list lacks "c", so that channel is deleted, while "a", found in both, stays.
        SDK.PushNotifications.SetupCategories([new("a"), new("b")]);
        Assert.Equal(["c"], center.DeletedChannels);

        // Three repeats a day apart give 5, 6 and 7 March at 18:00, each with its own id in the
        // same order, so cancelling ids[1] removes the middle one alone.
        var ids = SDK.PushNotifications.ScheduleNotification(new("a", "Title", "Text"), new NotificationTimeRequest(start, TimeSpan.FromDays(1), 3));
        Assert.Equal([start, start.AddDays(1), start.AddDays(2)], center.Sent.Select(sent => sent.FireTime));
        SDK.PushNotifications.Cancel(ids[1]);
        Assert.Equal([center.Sent[1].Id], center.Cancelled);
    }

    [Fact]
    public void The_maker_learns_of_the_token_when_it_or_the_permission_changes()
    {
        using var host = new TestHost();
        // An instance without members is enough, because the tokens are sent by hand below.
        Plugins.Registered["com.halvark.pushnotifications.NotificationManager"] = new() { ["getInstance"] = _ => new Plugin() };
        var center = Start(host);
        var areKept = true;
        host.Web.On("POST", Registration, request =>
        {
            // Runs while the request is being answered: the install id it carries must already be
            // on disk at that moment, not merely by the end of the run.
            areKept &= File.ReadAllText(Path.Combine(host.App.Files.DataFolder, "../preferences.json")).Contains((string)JObject.Parse(Encoding.UTF8.GetString(request.Body!))["install_id"]!);
            return WebAnswer.Received(200, "{}");
        });
        SendFromPlugin(host, "OnTokenReceived", "first");
        // The same token again must not lead to a second registration.
        SendFromPlugin(host, "OnTokenReceived", "first");
        // Each change of permission registers anew. When it is denied, an empty token goes out,
        // which gives " Denied" with its leading space.
        foreach (var status in new[] { NotificationPostingStatus.Allowed, NotificationPostingStatus.BlockedForApp })
        {
            center.PostingStatus = status;
            host.Complete(SDK.PushNotifications.AskForPermissionsAsync());
        }

        // Nobody may write to a player who does not want it.
        SendFromPlugin(host, "OnTokenReceived", "second");
        // "second" came while notifications were denied and was held back. The return to the front
        // finds the permission and registers it.
        center.PostingStatus = NotificationPostingStatus.Allowed;
        PushNotificationsLifecycleHelper.Instance.ComeToFront();

        host.Advance(0.1);
        var registered = host.Web.Requests.Where(request => request.Url == Registration).Select(request => JObject.Parse(Encoding.UTF8.GetString(request.Body!)));
        Assert.Equal(
            ["first NotDetermined", "first Authorized", " Denied", "second Authorized"],
            registered.Select(body => $"{body["push_token"]} {body["permission_level"]}"));
        // Killed before that, the next run would be another installation to it.
        Assert.True(areKept);
    }

    [Fact]
    public void A_token_that_fails_to_come_is_asked_for_three_times_more()
    {
        using var host = new TestHost();
        var asked = new List<double>();
        Plugins.Registered["com.halvark.pushnotifications.NotificationManager"] = new()
        {
            ["getInstance"] = _ => new Plugin
            {
                ["requestToken"] = _ =>
                {
                    // Fails at once, through the callback the native side would send, so the gaps
                    // between the noted times are the SDK's own waits.
                    asked.Add(host.App.Clock.Time);
                    Plugins.Registered.Send("NotificationManagerCallbacksBehaviour", "OnTokenFailedToReceive");
                    return null;
                },
            },
        };
        Start(host);
        // The fourth request comes after 3+6+9 = 18 seconds. Running on to 40 would also reveal a
        // fifth, even after a wait of 12.
        for (var seconds = 0; seconds < 40; seconds++) host.Advance(1);
        // Pairs each time with the one after it. Three gaps mean four requests, the first and
        // three more.
        Assert.Equal([3, 6, 9], asked.Zip(asked.Skip(1), (before, after) => Math.Round(after - before)));
    }

    static void SendFromPlugin(TestHost host, string method, string text)
    {
        Plugins.Registered.Send("NotificationManagerCallbacksBehaviour", method, text);
        // Gives the platform a frame in which to act on the callback.
        host.Frame(0.1);
    }

    static Center Start(TestHost host)
    {
        var center = new Center();
        // Has to be set before the platform starts, so that it meets the fake from its first step.
        NotificationCenter.Current.System = center;
        host.StartPlatform();
        return center;
    }

    sealed class Center : INotificationCenter
    {
        /// <summary>
        /// The accessors are empty and nothing is ever raised, so opened notifications reach the
        /// SDK through LastOpened.
        /// </summary>
        public event Action<NotificationIntent>? Received { add { } remove { } }

        public NotificationPostingStatus PostingStatus { get; set; }

        public NotificationIntent? LastOpened { get; set; }

        public List<ScheduledNotification> Sent { get; } = [];

        public List<int> Cancelled { get; } = [];

        public List<string> DeletedChannels { get; } = [];

        /// <summary>
        /// Answers with the status already set, so a test decides the player's answer by setting
        /// PostingStatus before it asks.
        /// </summary>
        public Task<NotificationPostingStatus> RequestPosting() => Task.FromResult(PostingStatus);

        public void RegisterChannel(CategoryRequest channel) { }

        public void DeleteChannel(string id) => DeletedChannels.Add(id);

        public void Send(ScheduledNotification notification) => Sent.Add(notification);

        public void Cancel(int id) => Cancelled.Add(id);

        public void CancelDisplayed(int id) { }

        public void CancelAll() { }
    }
}
