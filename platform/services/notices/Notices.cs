using Engine;

namespace Halvark;

/// <summary>Legal notices from the remote configuration. Each is pending until the player has seen it, and never again.</summary>
public sealed class Notices
{
    const string PlayerPrefsKey = "halvark_notices_handled_state";
    const string RemoteConfigKey = "notices";
    const string UnknownType = "unknown";

    readonly NoticesHandledState handled;
    List<NoticeEntry?>? notices;

    public Notices()
    {
        handled = PreferencesEx.GetObject<NoticesHandledState>(PlayerPrefsKey) ?? new();
        SDK.RemoteConfig.Updated += Read;
    }

    public static Notices Instance => App.Share<Notices>();

    public bool Initialized { get; private set; }

    /// <summary>Ends when the notices are known, or when there are none after all.</summary>
    public async Task Init()
    {
        if (Initialized) return;
        Read();
        if (notices == null)
        {
            await SDK.RemoteConfig.FetchingTask;
            Read();
        }

        Initialized = true;
    }

    public bool HasPendingNotices(string? type) => GetPendingNotices(type).Count > 0;

    /// <summary>Of every type when none is named.</summary>
    public IReadOnlyList<NoticeEntry> GetPendingNotices(string? type) =>
        [.. (notices ?? []).OfType<NoticeEntry>().Where(notice => !handled.Contains(notice.Id) && (type == null || notice.Type == type))];

    public void MarkNoticeHandled(int noticeId)
    {
        if (!handled.Add(noticeId)) return;
        PreferencesEx.SetObject(PlayerPrefsKey, handled);
        App.Current.Preferences.Save();
        SDK.GetModule<IAnalytics>()?.SendNoticeHandledEvent(noticeId, notices?.Find(notice => notice?.Id == noticeId)?.Type ?? UnknownType);
    }

    void Read() => notices = SDK.RemoteConfig.GetObject<List<NoticeEntry?>>(RemoteConfigKey);
}
