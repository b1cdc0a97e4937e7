using Engine;

namespace Halvark;

/// <summary>Leads to the notifications of the system. Without any the player is never asked and nothing is shown.</summary>
public sealed class NotificationCenter
{
    public static NotificationCenter Current => App.Share<NotificationCenter>();

    public INotificationCenter? System { get; set; }
}
