namespace Halvark;

/// <summary>The notifications of the system that the program runs on.</summary>
public interface INotificationCenter
{
    /// <summary>One has arrived while the program runs.</summary>
    event Action<NotificationIntent>? Received;

    /// <summary>Whether the system lets the program show notifications.</summary>
    NotificationPostingStatus PostingStatus { get; }

    /// <summary>The notification by which the player last came into the game.</summary>
    NotificationIntent? LastOpened { get; }

    /// <summary>Asks the player, where the system wants that.</summary>
    Task<NotificationPostingStatus> RequestPosting();

    void RegisterChannel(CategoryRequest channel);

    void DeleteChannel(string id);

    void Send(ScheduledNotification notification);

    /// <summary>Scheduled or shown.</summary>
    void Cancel(int id);

    void CancelDisplayed(int id);

    void CancelAll();
}
