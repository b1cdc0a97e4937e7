using Engine;
using Halvark;

namespace Desktop;

/// <summary>
/// Shows notifications while the game runs, as cards at the top of its window. What is scheduled and what the player has
/// allowed outlive the run; what was due while nobody was there is dropped.
/// </summary>
sealed class DesktopNotifications : INotificationCenter
{
    const string StatusKey = "Desktop_NotificationStatus";

    readonly App app = App.Current;
    readonly OftenSavedFile file;
    readonly Dictionary<int, ScheduledNotification> scheduled;
    readonly Dictionary<int, NotificationCard> shown = [];

    public DesktopNotifications()
    {
        var path = Path.Combine(app.Files.DataFolder, "notifications.json");
        file = new(path, "The notifications");
        scheduled = (JSON.DeserializeFromFile<List<ScheduledNotification?>>(path) ?? [])
            .OfType<ScheduledNotification>()
            .Where(notification => notification.FireTime > Now || notification.RepeatInterval > TimeSpan.Zero)
            .DistinctBy(notification => notification.Id)
            .ToDictionary(notification => notification.Id);
        foreach (var (id, notification) in scheduled.ToArray()) scheduled[id] = Next(notification);
        Watch().Forget();
    }

    public event Action<NotificationIntent>? Received;

    public NotificationPostingStatus PostingStatus
    {
        get => (NotificationPostingStatus)app.Preferences.Get(StatusKey, 0);
        private set => app.Preferences.Set(StatusKey, (int)value);
    }

    public NotificationIntent? LastOpened { get; private set; }

    DateTime Now => app.Clock.GetLocalNow().DateTime;

    public async Task<NotificationPostingStatus> RequestPosting()
    {
        // The player decides once; later it is a matter of the system's settings.
        if (PostingStatus == NotificationPostingStatus.NotRequested) await Ask();
        return PostingStatus;
    }

    /// <summary>In place of the system's settings.</summary>
    public async Task Ask()
    {
        var allowed = await Dialog.Show(Text("title"), Text("question"), Text("allow"), Text("refuse"));
        PostingStatus = allowed ? NotificationPostingStatus.Allowed : NotificationPostingStatus.Denied;
    }

    public void RegisterChannel(CategoryRequest channel) { }

    public void DeleteChannel(string id)
    {
        foreach (var notification in scheduled.Values.Where(it => it.ChannelId == id).ToList()) Cancel(notification.Id);
    }

    public void Send(ScheduledNotification notification)
    {
        scheduled[notification.Id] = notification;
        Save();
    }

    public void Cancel(int id)
    {
        if (scheduled.Remove(id)) Save();
        CancelDisplayed(id);
    }

    public void CancelDisplayed(int id)
    {
        if (shown.Remove(id, out var card)) card.Vanish();
    }

    /// <summary>Cards leave by themselves: the click on one brings the window to the front, where the game cancels all.</summary>
    public void CancelAll()
    {
        if (scheduled.Count == 0) return;
        scheduled.Clear();
        Save();
    }

    /// <summary>Shows it now, if the player allows it.</summary>
    /// <param name="id">The same one is shown once at a time.</param>
    /// <param name="title">In large letters.</param>
    /// <param name="text">Below it.</param>
    /// <param name="opened">The player has tapped it.</param>
    /// <param name="closed">The player wants to see no more of it.</param>
    public bool Show(int id, string title, string text, Action opened, Action? closed = null)
    {
        if (PostingStatus != NotificationPostingStatus.Allowed) return false;
        CancelDisplayed(id);
        shown[id] = NotificationCard.Show(title, text, () =>
        {
            shown.Remove(id);
            opened();
            PushNotificationsLifecycleHelper.Instance.ComeToFront();
        }, () =>
        {
            shown.Remove(id);
            closed?.Invoke();
        });
        return true;
    }

    static string Text(string key) => App.Current.Language.Translate($"notifications/permission/{key}") ?? "";

    async Task Watch()
    {
        while (true)
        {
            await Wait.Seconds(1);
            foreach (var notification in scheduled.Values.Where(it => it.FireTime <= Now).ToList()) Fire(notification);
        }
    }

    void Fire(ScheduledNotification notification)
    {
        if (notification.RepeatInterval > TimeSpan.Zero) scheduled[notification.Id] = Next(notification);
        else scheduled.Remove(notification.Id);
        Save();
        var intent = new NotificationIntent(notification.Id, notification.ChannelId, notification.IntentData);
        if (Show(notification.Id, notification.Title, notification.Text, () => LastOpened = intent)) Received?.Invoke(intent);
    }

    /// <summary>With its next time after now, if it has one.</summary>
    ScheduledNotification Next(ScheduledNotification notification)
    {
        if (notification.FireTime > Now || notification.RepeatInterval is not { } interval || interval <= TimeSpan.Zero) return notification;
        return notification with { FireTime = notification.FireTime + ((Now - notification.FireTime).Ticks / interval.Ticks + 1) * interval };
    }

    void Save() => file.Save(JSON.Serialize(scheduled.Values));
}
