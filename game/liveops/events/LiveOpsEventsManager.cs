using Engine;

namespace Tiles;

/// <summary>
/// Keeps the events of one kind: one at a time is active, is filled with what the player wins, and ends when all its
/// goals are reached or its time is over. During a game nothing begins or ends.
/// </summary>
public sealed class LiveOpsEventsManager(
    EventLoaderFromLiveOps loader,
    EverySecondTickable everySecondTickable,
    IDateTimeProvider dateTimeProvider,
    ILiveOpsEventUnlocker unlocker,
    AppEvents appEvents,
    string eventTypeKey) : IInitializable, IDisposable
{
    /// <summary>The most goals that an event can have.</summary>
    public const int LiveOpsEventGoalsLimit = 30;

    readonly SimpleStorageSavedData<Dictionary<int, LiveOpsEventModel?>> saved = new(eventTypeKey);
    readonly PreferenceValueInt lastInteractedEventId = new($"last_{eventTypeKey}_event_user_interacted_with");
    Dictionary<int, LiveOpsEventModel> events = [];

    public event Action? ActiveEventChanged;
    public event Action? EventsLoaded;
    public event Action? AllEventsEnded;
    /// <summary>Tells of past events as well: one that is paid late may still be completed.</summary>
    public event Action<LiveOpsEventModel>? StateChanged;
    public event Action? Collected;

    /// <summary>The next goal comes, and the last one can still be seen.</summary>
    public event Action<LiveOpsEventModel>? GoalFinishing;

    public event Action? GoalFinished;

    public LiveOpsEventModel? ActiveEvent { get; private set; }

    /// <summary>An event whose intro was not shown does not exist for the player.</summary>
    public LiveOpsEventModel? ActiveUnlockedEvent => unlocker.IsEventUnlocked ? ActiveEvent : null;

    /// <summary>The event under which the last game was started.</summary>
    public int LastInteractedEventId { get => lastInteractedEventId; set => lastInteractedEventId.Value = value; }

    public void Initialize() => Load().Forget();

    public void Dispose()
    {
        everySecondTickable.Tick -= OnTick;
        appEvents.GameGenerated -= OnGameGenerated;
        appEvents.GameStopped -= OnGameStopped;
    }

    public LiveOpsEventModel? GetEventById(int id) => events.GetValueOrDefault(id);

    /// <summary>The event is not offered in this run, be it for want of an answer or of its bundle, and may come again in a later one.</summary>
    public bool MayReturn(int id) => !events.ContainsKey(id) && !loader.IsGone(id);

    /// <summary>Fills one goal after the other, and passes those that are full. What the event has no room for is lost.</summary>
    public void ClaimCollected(int amount, LiveOpsEventModel? claiming = null)
    {
        claiming ??= ActiveUnlockedEvent;
        while (claiming is { State: not LiveOpsEventState.Completed, ActiveGoal: { } goal } && (amount > 0 || goal.Missing == 0))
        {
            var added = Math.Min(amount, goal.Missing);
            FillGoal(added, claiming);
            amount -= added;
        }
    }

    /// <summary>Fills the active goal only, and goes to the next one when it is full.</summary>
    public void FillGoal(int amount, LiveOpsEventModel filled)
    {
        if (filled.ActiveGoal is not { } goal) return;
        goal.Collected += Math.Clamp(amount, 0, goal.Missing);
        Collected?.Invoke();
        if (goal.Missing == 0) ProceedToNextGoal(filled);
        else Save();
    }

    public void ProceedToNextGoal(LiveOpsEventModel? proceeding = null)
    {
        proceeding ??= ActiveUnlockedEvent;
        if (proceeding is not { Goals: { Count: > 0 } goals }) return;
        GoalFinishing?.Invoke(proceeding);
        if (proceeding.ActiveGoalIndex + 1 >= Math.Min(goals.Count, LiveOpsEventGoalsLimit)) FinalizeActiveEvent(LiveOpsEventState.Completed, proceeding);
        else proceeding.ActiveGoalIndex++;
        Save();
        GoalFinished?.Invoke();
    }

    public void ProceedToPreviousGoal()
    {
        if (ActiveUnlockedEvent is not { } active) return;
        active.ActiveGoalIndex = Math.Max(0, active.ActiveGoalIndex - 1);
        Save();
        GoalFinished?.Invoke();
    }

    public void FinalizeActiveEvent(LiveOpsEventState state, LiveOpsEventModel? finished = null)
    {
        finished ??= ActiveEvent;
        if (finished == null) return;
        finished.ChangeEventState(state);
        StateChanged?.Invoke(finished);
        // A past event that ends late leaves the running one alone.
        if (finished == ActiveEvent) SelectNewActiveEvent();
    }

    async Task Load()
    {
        await loader.InitializationCompleteTask;
        events = loader.GetEvents(eventTypeKey);
        foreach (var (id, progress) in saved.Value)
        {
            if (progress != null && events.TryGetValue(id, out var live)) live.LoadFromSave(progress);
        }

        Save();
        ActiveEvent = events.Values.FirstOrDefault(e => e.IsActive);
        if (ActiveEvent == null) SelectNewActiveEvent();
        else unlocker.SetActiveEvent(ActiveEvent);
        EventsLoaded?.Invoke();
        everySecondTickable.Tick += OnTick;
        appEvents.GameGenerated += OnGameGenerated;
        appEvents.GameStopped += OnGameStopped;
    }

    void OnTick()
    {
        // Also one that the player has never met: it would keep the next one away.
        if (!unlocker.IsIntroShowing && ActiveEvent is { IsActive: true } active && dateTimeProvider.CurrentUtcDateTime > active.EndAt)
        {
            FinalizeActiveEvent(LiveOpsEventState.Ended);
            Save();
            GoalFinished?.Invoke();
        }

        if (ActiveEvent == null) SelectNewActiveEvent();
    }

    void OnGameGenerated() => everySecondTickable.Tick -= OnTick;

    void OnGameStopped()
    {
        everySecondTickable.Tick -= OnTick;
        everySecondTickable.Tick += OnTick;
        OnTick();
    }

    void SelectNewActiveEvent()
    {
        var next = unlocker.HasNewLevelsAhead
            ? events.Values.Where(e => e.IsNone && e.StartAt < dateTimeProvider.CurrentUtcDateTime).OrderBy(e => e.Priority).LastOrDefault()
            : null;
        if (next != ActiveEvent)
        {
            ActiveEvent = next;
            ActiveEventChanged?.Invoke();
            unlocker.SetActiveEvent(next);
            if (next == null) AllEventsEnded?.Invoke();
        }

        if (next == null) return;
        next.ChangeEventState(LiveOpsEventState.Started);
        StateChanged?.Invoke(next);
        Save();
    }

    /// <summary>An event that is not offered in this run, but not gone either, keeps its progress.</summary>
    void Save()
    {
        var kept = saved.Value.Where(e => !events.ContainsKey(e.Key) && !loader.IsGone(e.Key));
        saved.Value = kept.Concat(events.Select(e => KeyValuePair.Create(e.Key, (LiveOpsEventModel?)e.Value))).ToDictionary();
    }
}
