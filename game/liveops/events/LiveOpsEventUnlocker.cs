using Engine;
using Halvark;

namespace Tiles;

/// <summary>Shows the intro of an event once, to a player who is far enough, and has time and new levels left for it.</summary>
public sealed class LiveOpsEventUnlocker(
    IRecords records,
    ITileGameChapterLevelManager chapterLevelManager,
    NavigationContainer navigationContainer,
    IDateTimeProvider dateTimeProvider,
    LiveOpsCompositeConfig config,
    UiScreenPrefabIdProvider screenIds,
    string eventTypeKey) : ILiveOpsEventUnlocker
{
    const string DefaultVersion = "0.0.0";

    static readonly TimeSpan MinimumTimeForEventToUnlock = TimeSpan.FromMinutes(30);

    readonly PreferenceValueInt lastEventIdIntroWasShowed = new(IntroKey(eventTypeKey));
    readonly PreferenceValueString versionWhenIntroWasIntroduced = new($"version_when_{eventTypeKey}_intro_was_introduced", DefaultVersion);
    LiveOpsEventModel? activeEvent;

    public event Action? EventUnlocked;

    public bool IsEventUnlocked => activeEvent != null && lastEventIdIntroWasShowed == activeEvent.Id;

    public bool IsIntroShowing { get; private set; }

    public bool HasNewLevelsAhead => chapterLevelManager.DoesLevelExist(records.MaxMapLevelUnlocked);

    bool IsUnlocked => activeEvent is { IsFinished: false }
        && activeEvent.EndAt - dateTimeProvider.CurrentUtcDateTime > MinimumTimeForEventToUnlock
        && records.MaxLevelNumberWon >= config.GetEventUnlockLevel(eventTypeKey) - 1
        && HasNewLevelsAhead;

    public void SetActiveEvent(LiveOpsEventModel? activeEvent)
    {
        this.activeEvent = activeEvent;
        // Whoever played the event before there were intros needs none.
        if (versionWhenIntroWasIntroduced.Value == DefaultVersion && activeEvent is { ActiveGoalIndex: > 0 } or { ActiveGoal.Collected: > 0 })
            lastEventIdIntroWasShowed.Value = activeEvent!.Id;
        versionWhenIntroWasIntroduced.Value = SDK.Stats.AppVersion;
        if (IsUnlocked && IsEventUnlocked) EventUnlocked?.Invoke();
    }

    /// <summary>As if the player had met no event of this kind. To be called before anybody asks for them.</summary>
    public static void Forget(string eventTypeKey)
    {
        App.Current.Preferences.Delete(IntroKey(eventTypeKey));
        SimpleStorage.Instance.Delete(eventTypeKey);
    }

    /// <summary>As if the player had met this event.</summary>
    public static void Remember(string eventTypeKey, int eventId) => App.Current.Preferences.Set(IntroKey(eventTypeKey), eventId);

    public async Task TryUnlock()
    {
        if (!IsUnlocked || activeEvent is not { } unlocked) return;
        if (lastEventIdIntroWasShowed != unlocked.Id && navigationContainer.SceneNavigation is { } navigation)
        {
            IsIntroShowing = true;
            try
            {
                screenIds.Choose(unlocked);
                await navigation.Push<LiveOpsEventIntroOverlayScreen, LiveOpsEventIntent>(new(eventTypeKey)).CloseTask;
            }
            finally
            {
                IsIntroShowing = false;
            }
        }

        lastEventIdIntroWasShowed.Value = unlocked.Id;
        EventUnlocked?.Invoke();
    }

    static string IntroKey(string eventTypeKey) => $"last_{eventTypeKey}_event_id_intro_was_showed";
}
