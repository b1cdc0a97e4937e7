namespace Halvark;

/// <summary>A notification that has arrived or was opened.</summary>
public sealed class NotificationData(string notificationId, string? categoryId, Dictionary<string, object>? payload = null)
{
    public string NotificationId => notificationId;

    public string? CategoryId => categoryId;

    public Dictionary<string, object> Payload { get; } = payload ?? [];
}
