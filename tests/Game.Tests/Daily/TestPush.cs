/*
 * Keeps scheduled requests in a list until CancelAll empties it, and hands a notification passed
 * to Open to the present subscribers and, through last, to later ones.
 */
using Halvark;

namespace Tiles.Tests;

/// <summary>Notifications without a system: a test opens them, and sees what is scheduled.</summary>
sealed class TestPush : PushNotifications, IPushNotifications
{
    NotificationData? last;
    Action<NotificationData>? opened;

    event Action<NotificationData>? IPushNotifications.OnPushNotificationOpened
    {
        add
        {
            opened += value;
            // Whoever subscribes after a notification was opened gets it at once; last is never
            // cleared, so this goes for each later subscriber.
            if (last != null) value?.Invoke(last);
        }
        remove => opened -= value;
    }

    public List<(NotificationRequest Request, NotificationTimeRequest Time)> Scheduled { get; } = [];

    public void Open(NotificationData notification)
    {
        last = notification;
        opened?.Invoke(notification);
    }

    string[] IPushNotifications.ScheduleNotification(NotificationRequest request, NotificationTimeRequest timeRequest)
    {
        Scheduled.Add((request, timeRequest));
        return [];
    }

    void IPushNotifications.CancelAll() => Scheduled.Clear();
}
