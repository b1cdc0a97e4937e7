using Engine;
using Halvark;
using Newtonsoft.Json.Linq;
using Tiles;

namespace Desktop;

/// <summary>
/// Stands in for the maker's push service and for the system's notifications. The service sends what "server/push.json"
/// says, a week after the player has opened the last one. A card is seen for a moment only, as over a level, so it comes
/// again with the map until it is opened, or closed for this run.
/// </summary>
sealed class PushMessages : IDesktopPlugin
{
    const string Receiver = "NotificationManagerCallbacksBehaviour";
    const string LastOpenedKey = "Desktop_LastPush";
    const string TokenKey = "Desktop_PushToken";
    const double SecondsAfterStart = 45;

    static readonly TimeSpan Pause = TimeSpan.FromDays(7);

    readonly App app = App.Current;
    string? lastOpened;

    /// <summary>Of this installation.</summary>
    string Token
    {
        get
        {
            if (app.Preferences.Get(TokenKey, null) is { } known) return known;
            var made = $"{Guid.NewGuid():N}";
            app.Preferences.Set(TokenKey, made);
            return made;
        }
    }

    public void Register(Plugins plugins)
    {
        // Some ask for it on a thread of their own.
        var token = Token;
        var notifications = new DesktopNotifications();
        NotificationCenter.Current.System = notifications;
        plugins["com.halvark.PushTokenUtils"] = new() { ["getPushToken"] = _ => token };
        plugins["com.halvark.pushnotifications.NotificationSettings"] = new()
        {
            ["open"] = _ =>
            {
                notifications.Ask().Forget();
                return null;
            },
        };
        var manager = new Plugin
        {
            ["onApplicationFocus"] = _ => null,
            ["requestToken"] = _ =>
            {
                plugins.Send(Receiver, "OnTokenReceived", token);
                return null;
            },
            ["getLastNotificationIntent"] = _ => lastOpened,
        };
        plugins["com.halvark.pushnotifications.NotificationManager"] = new() { ["getInstance"] = _ => manager };
        SendWeekly(plugins, notifications).Forget();
    }

    async Task SendWeekly(Plugins plugins, DesktopNotifications notifications)
    {
        await Wait.Seconds(SecondsAfterStart);
        var now = app.Clock.GetUtcNow();
        var last = DateTimeOffset.FromUnixTimeSeconds(app.Preferences.Get(LastOpenedKey, 0));
        // The clock was ahead then.
        if (last > now) Keep(last = now);
        if (now - last < Pause || JSON.DeserializeFromResources<JObject>("server/push") is not { } push) return;

        // Each is a notification of its own, which can be opened once.
        var id = (int)now.ToUnixTimeSeconds();
        var isReceived = false;
        push["notification_id"] = id;
        var json = push.ToString(Newtonsoft.Json.Formatting.None);
        var appEvents = app.Scenes.Lasting.Container.Get<AppEvents>();
        appEvents.HomeScreenShown += Show;
        Show();

        void Show()
        {
            if (!notifications.Show(id, Text("title"), Text("text"), Open, Stop) || isReceived) return;
            isReceived = true;
            plugins.Send(Receiver, "OnMessageReceived", json);
        }

        void Stop() => appEvents.HomeScreenShown -= Show;

        void Open()
        {
            Stop();
            lastOpened = json;
            Keep(app.Clock.GetUtcNow());
        }

        string Text(string part) => app.Language.Translate(push.Value<string>(part) ?? "") ?? "";
    }

    void Keep(DateTimeOffset opened)
    {
        app.Preferences.Set(LastOpenedKey, (int)opened.ToUnixTimeSeconds());
        app.Preferences.Save();
    }
}
