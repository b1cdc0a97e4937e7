using Engine;
using Halvark.Logging;

namespace Halvark.ProgressionEvents;

/// <summary>
/// Keeps the events of this device in step with the server. A document is fetched once; what it says is played on without
/// a server, and an event that a later document no longer names stays until it ends.
/// </summary>
public class ProgressionEventManager<TProgressionEventConfig, TProgressionEventLevelConfig, TProgressionEvent>(AssetBundleManager bundleManager)
    where TProgressionEvent : ProgressionEvent<TProgressionEventConfig, TProgressionEventLevelConfig>, new()
{
    const string ConfigName = "progression_events";

    readonly OrderedDictionary<int, TProgressionEvent> events = [];
    ManagerState managerState = new();

    /// <summary>The server has told of the events, whether they are new or not.</summary>
    public event Action? EventsUpdated;

    /// <summary>By their ids, in the order in which they were first heard of.</summary>
    public IReadOnlyDictionary<int, TProgressionEvent> Events => events;

    /// <summary>An event that has ended stays the current one until another takes its place.</summary>
    public TProgressionEvent? CurrentEvent { get; private set; }

    static ILogger Logger => LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "PE");

    static bool InternetOffline => !App.Current.Web.IsOnline;

    public virtual void Init()
    {
        LoadState();
        UpdateCurrentEvent();
        SDK.GameServer.RegisterInitCallHandler(response => HandleInitCall(response).Forget());
    }

    public virtual async Task HandleInitCall(InitCallResponse response)
    {
        try
        {
            if (response.ConfigUrl(ConfigName) is not { Length: > 0 } url) return;
            if (url != managerState.ConfigUrl) await FetchData(url);
            UpdateCurrentEvent();
            CheckEventActiveStateChange(CurrentEvent);
            EventsUpdated?.Invoke();
        }
        catch (Exception e)
        {
            LogFailure(e.Message);
        }
    }

    public ProgressionEventStatus GetEventStatus(TProgressionEvent? progressionEvent)
    {
        if (progressionEvent is not { Data: not null } || !progressionEvent.IsInCountDownState && !progressionEvent.IsActive)
            return InternetOffline ? ProgressionEventStatus.NoneOffline : ProgressionEventStatus.NoneOnline;
        if (!progressionEvent.AllBundlesCached())
            return InternetOffline ? ProgressionEventStatus.NoAssetsOffline : ProgressionEventStatus.NoAssetsOnline;
        if (!progressionEvent.IsVersionCompatible) return ProgressionEventStatus.UpdateVersion;
        if (progressionEvent.IsLocked) return ProgressionEventStatus.Locked;
        return progressionEvent.IsInCountDownState ? ProgressionEventStatus.Countdown : ProgressionEventStatus.Active;
    }

    /// <summary>Only reads the document. Null when it cannot be had or has no event that can be played.</summary>
    public Task<ProgressionEventResponse<TProgressionEventConfig, TProgressionEventLevelConfig>?> FetchProgressionEvents(string url) =>
        FileDownloader.Instance.DownloadDocument<ProgressionEventResponse<TProgressionEventConfig, TProgressionEventLevelConfig>>(
            url, response => response.Events?.Exists(model => model?.Levels != null) == true);

    /// <summary>Takes an event as if the server had sent it.</summary>
    public void DebugAddEvent(ProgressionEventModel<TProgressionEventConfig, TProgressionEventLevelConfig> model)
    {
        ProcessFetchedEvent(model);
        SaveState();
    }

    protected virtual void EvenBecameActive(int eventId) => LogEvent("Event_Start", eventId);

    protected virtual void EventBecameInactive(int eventId) => LogEvent("Event_End", eventId);

    static void LogEvent(string name, int eventId) =>
        SDK.Analytics.LogEvent(name, "event_id", FormattableString.Invariant($"{eventId}"), "Journey", null);

    static void LogFailure(string reason) => Logger.Error?.Log($"Error while fetching: {reason}");

    void LoadState()
    {
        events.Clear();
        managerState = SimpleStorage.Instance.Load<ManagerState>(StorageKeys.Manager) ?? new();
        foreach (var id in managerState.EventIds ?? [])
        {
            if (SimpleStorage.Instance.Load<ProgressionEventState>(StorageKeys.State(id)) is { } state) AddEvent(id, state);

            // The next answer of the server brings back what the device has lost.
            if (events.GetValueOrDefault(id)?.Data == null) managerState.ConfigUrl = null;
        }

        SaveState();
    }

    async Task FetchData(string url)
    {
        if (await FetchProgressionEvents(url) is not { } response)
        {
            LogFailure("Failed to deserialize config");
            return;
        }

        foreach (var model in response.Events!.OfType<ProgressionEventModel<TProgressionEventConfig, TProgressionEventLevelConfig>>()) ProcessFetchedEvent(model);
        managerState.ConfigUrl = url;
        SaveState();
    }

    /// <summary>The description can be fetched again: what has only its state asks for it at the next start.</summary>
    void ProcessFetchedEvent(ProgressionEventModel<TProgressionEventConfig, TProgressionEventLevelConfig> model)
    {
        Storage.Fetched.Save(StorageKeys.Data(model.Id), model);
        var known = events.GetValueOrDefault(model.Id);
        var state = known?.State ?? new();
        state.Update(model);
        SimpleStorage.Instance.Save(StorageKeys.State(model.Id), state);
        if (known == null) AddEvent(model.Id, state);
        else known.ReloadData();
    }

    void AddEvent(int id, ProgressionEventState state)
    {
        var added = new TProgressionEvent();
        added.Init(state, SaveEventState, bundleManager);
        events[id] = added;
    }

    /// <summary>Of equal ones the latest wins.</summary>
    void UpdateCurrentEvent() =>
        CurrentEvent = events.Values.Where(candidate => candidate.CanBeCurrent).OrderBy(candidate => candidate.Data!.Priority).LastOrDefault() ?? CurrentEvent;

    /// <summary>Tells of the start of the current event, and of the end of any that was told to have started.</summary>
    void CheckEventActiveStateChange(TProgressionEvent? current)
    {
        var active = managerState.ActiveEventIds ??= [];
        if (current is { IsActive: true } && !active.Contains(current.State.Id))
        {
            active.Add(current.State.Id);
            EvenBecameActive(current.State.Id);
        }

        for (var i = active.Count - 1; i >= 0; i--)
        {
            if (events.GetValueOrDefault(active[i]) is not { IsActive: false } ended) continue;
            active.RemoveAt(i);
            EventBecameInactive(ended.State.Id);
        }

        SaveState();
    }

    void SaveEventState(int id) => SimpleStorage.Instance.Save(StorageKeys.State(id), events[id].State);

    void SaveState()
    {
        managerState.EventIds = [.. events.Keys];
        SimpleStorage.Instance.Save(StorageKeys.Manager, managerState);
    }
}
