/*
 * Holds together the manager, unlocker, rewards and analytics of one kind of event, and opens its
 * popups. The popups find their way back to the kind by its id, which travels in the intent. A
 * subclass must supply the cheats, and may replace the goal settings, the stake and the rule for
 * the warning. ShowConfirmationScreen asks that rule first, and the base rule in turn needs
 * IsPlayedInGame and the setting of the active goal.
 */
namespace Tiles;

/// <summary>All that belongs to one kind of event.</summary>
public abstract class LiveOpsEventFacade(
    LiveOpsEventKind kind,
    LiveOpsEventsManager eventsManager,
    ILiveOpsEventUnlocker unlocker,
    LiveOpsEventRewards rewards,
    LiveOpsEventAnalytics analytics,
    LiveOpsEventServices services) : ILiveOpsEventAnalytics
{
    public LiveOpsEventKind Kind => kind;

    /// <summary>
    /// The installer gives the same id to the rewards and the unlocker, which build their storage
    /// keys from it.
    /// </summary>
    public string EventType => kind.Id;

    public LiveOpsEventsManager EventsManager => eventsManager;

    public abstract LiveOpsEventCheats Cheats { get; }

    public ILiveOpsEventUnlocker Unlocker => unlocker;

    public LiveOpsEventRewards Rewards => rewards;

    public LiveOpsEventAnalytics Analytics => analytics;

    string ILiveOpsEventAnalytics.ConfirmationScreenName => kind.ConfirmationScreenName;

    /// <summary>What the player sees: also while the intro is showing.</summary>
    public LiveOpsEventModel? ShownEvent => unlocker.IsIntroShowing ? eventsManager.ActiveEvent : eventsManager.ActiveUnlockedEvent;

    /// <summary>
    /// Read from the active goal, so it may change with each goal. Null without an active event or
    /// goal.
    /// </summary>
    public virtual LiveOpsEventCustomData? LiveOpsEventCustomData => eventsManager.ActiveEvent?.GetCustomData<LiveOpsEventCustomData>();

    /// <summary>Only a level of the map that is new to the player counts.</summary>
    public bool IsPlayedInGame =>
        eventsManager.ActiveUnlockedEvent is { IsActive: true }
        && !services.GameModel.IsTutorialActive
        && services.Records.MaxLevelNumberWon < services.GameModel.LevelNumber
        && services.GameModel.TypeHelper?.GameType == GameType.SagaMap;

    /// <summary>How much the player loses with this game.</summary>
    public virtual int AtStake => 0;

    public void ShowIntro() => Show<LiveOpsEventIntroOverlayScreen>();

    public void ShowProgressionScreen() => Show<LiveOpsEventProgressionScreen>();

    /// <summary>Whether giving up would cost the player something in this event.</summary>
    public virtual bool ShouldShowConfirmationScreen(GameCompletionResult completionResult) =>
        completionResult == GameCompletionResult.LossRevivable
        && IsPlayedInGame
        && LiveOpsEventCustomData is { ConfirmationPopupEnabled: true };

    /// <summary>False when there is nothing to lose.</summary>
    public bool ShowConfirmationScreen(GameCompletionResult completionResult, LiveOpsEventConfirmationScreenIntent intent)
    {
        // False also comes back when there is no scene navigation, even if something is at stake.
        if (!ShouldShowConfirmationScreen(completionResult) || services.Navigation.SceneNavigation is not { } navigation) return false;
        if (kind.IsConfirmationThemed) services.ScreenIds.Choose(eventsManager.ActiveEvent);
        // The copy keeps what the caller has set, except Id and Param0, which are replaced here.
        // AtStake is read at this moment and is 0 unless a subclass overrides it.
        navigation.Push<LiveOpsEventConfirmationScreen, LiveOpsEventConfirmationScreenIntent>(intent with { Id = EventType, Param0 = AnalyticsText.Of(AtStake) });
        return true;
    }

    void Show<TScreen>() where TScreen : LiveOpsEventPopup<LiveOpsEventIntent>
    {
        // Without scene navigation the request is dropped silently, and the caller is not told.
        if (services.Navigation.SceneNavigation is not { } navigation) return;
        // Done before the push, in the same order as in LiveOpsEventUnlocker.TryUnlock.
        services.ScreenIds.Choose(eventsManager.ActiveEvent);
        navigation.Push<TScreen, LiveOpsEventIntent>(new(EventType));
    }

    void ILiveOpsEventAnalytics.LogConfirmationScreenInteraction(
        string screenName, int levelNumber, string? gameTypeFlow, bool isHardLevelVisuals, bool isBoughtWithCoins) =>
        analytics.LogConfirmationScreenInteraction(screenName, levelNumber, gameTypeFlow, isHardLevelVisuals, isBoughtWithCoins);
}
