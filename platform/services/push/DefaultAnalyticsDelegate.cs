/*
 * Turns permission answers and notifications into analytics events. Permission events carry only a
 * name, while both notification events go through LogNotification, which builds the payload. The
 * methods are virtual, so a derived class can replace one and still call LogNotification, with an
 * occasion if it knows one.
 */
namespace Halvark;

/// <summary>Tells of notifications under the platform's own event names.</summary>
public class DefaultAnalyticsDelegate : IPushNotificationsAnalyticsDelegate
{
    const string TemplateId = "template_id";

    public virtual void LogPermissionAuthorized() => SDK.Analytics.LogEvent("PushNotification_Permission_Authorized");

    public virtual void LogPermissionDenied() => SDK.Analytics.LogEvent("PushNotification_Permission_Denied");

    public virtual void LogNotificationReceived(Dictionary<string, object> payload) => LogNotification("PushNotification_Received", payload);

    public virtual void LogNotificationOpened(Dictionary<string, object> payload) => LogNotification("PushNotification_Opened", payload);

    /// <param name="occasion">What the player was doing, where that is known.</param>
    protected static void LogNotification(string name, Dictionary<string, object> payload, string? occasion = null)
    {
        var facts = new Dictionary<string, object?>();
        // Only the template id is taken over from the payload; without one the event goes out
        // lacking that key.
        if (payload.TryGetValue(TemplateId, out var template)) facts[TemplateId] = template;
        if (occasion != null) facts["occasion"] = occasion;
        SDK.Analytics.LogEvent(new Event
        {
            Name = name,
            ArgumentType = "type",
            GameType = SDK.Analytics.GameType,
            ScreenName = "Notification",
            Payload = facts,
        });
    }
}
