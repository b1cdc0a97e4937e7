namespace Halvark;

/// <summary>When a notification is shown: once, a number of times, or again and again.</summary>
public readonly struct NotificationTimeRequest
{
    public const int MaximumAvailableNotificationsCount = 50;

    public NotificationTimeRequest(DateTime fireDate) => (FireDate, ShowCount) = (fireDate, 1);

    public NotificationTimeRequest(DateTime fireDate, TimeSpan repeatInterval) => (FireDate, RepeatInterval) = (fireDate, repeatInterval);

    public NotificationTimeRequest(DateTime fireDate, TimeSpan repeatInterval, int showCount) =>
        (FireDate, RepeatInterval, ShowCount) = (fireDate, repeatInterval, Math.Clamp(showCount, 1, MaximumAvailableNotificationsCount));

    public DateTime FireDate { get; }

    public TimeSpan RepeatInterval { get; }

    /// <summary>0: without an end.</summary>
    public int ShowCount { get; }

    public bool IsRepeatable => ShowCount == 0;
}
