namespace Halvark;

/// <summary>A notification with its time, in local time. It repeats where there is an interval.</summary>
public sealed record ScheduledNotification(int Id, string ChannelId, string Title, string Text, DateTime FireTime)
{
    public TimeSpan? RepeatInterval { get; init; }

    public string? SmallIcon { get; init; }

    public string? LargeIcon { get; init; }

    public int BadgeNumber { get; init; }

    public string? IntentData { get; init; }
}
