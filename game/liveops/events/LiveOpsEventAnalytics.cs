/*
 * Logs the course of a live-ops event and the player's steps on its intro, progression and
 * confirmation screens. The screen names and the transaction type come from the given kind, so a
 * subclass supplies a kind and, where needed, payloads. Between Initialize and Dispose it follows
 * the events manager and logs state changes and finished goals by itself; the public Log methods
 * are for the screens to call. LogShown and LogInteraction build the events for the screens.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>Tells what becomes of an event, and what the player does on its screens.</summary>
public abstract class LiveOpsEventAnalytics(LiveOpsEventsManager eventsManager, IRecords records, LiveOpsEventKind kind) : ILiveOpsEventAnalytics, IInitializable, IDisposable
{
    /// <summary>
    /// A payload key offered to subclasses; nothing in this class writes it.
    /// </summary>
    protected const string PayloadObjectiveGoal = "objective_goal";

    public string ConfirmationScreenName => kind.ConfirmationScreenName;

    protected LiveOpsEventsManager EventsManager => eventsManager;

    /// <summary>
    /// Built anew at each read, so LogIntroScreenShown can add its source without the key turning
    /// up in later events. The event id is null while no event is active.
    /// </summary>
    Dictionary<string, object?> IntroPayload => new()
    {
        ["level"] = AnalyticsText.Of(records.MaxLevelNumberWon),
        ["event_id"] = eventsManager.ActiveEvent is { } active ? AnalyticsText.Of(active.Id) : null,
    };

    /// <summary>
    /// An override has to call the base method, or state changes and goals go unlogged.
    /// </summary>
    public virtual void Initialize()
    {
        eventsManager.StateChanged += OnStateChanged;
        eventsManager.GoalFinishing += OnGoalFinishing;
    }

    /// <summary>
    /// Takes back just what Initialize subscribed, so an override has to call the base here too.
    /// </summary>
    public virtual void Dispose()
    {
        eventsManager.StateChanged -= OnStateChanged;
        eventsManager.GoalFinishing -= OnGoalFinishing;
    }

    public void LogIntroScreenShown(string sourceScreenName)
    {
        var payload = IntroPayload;
        payload["source"] = sourceScreenName;
        LogShown(kind.IntroScreenName, payload);
    }

    public void LogIntroScreenInteraction(bool playButtonWasPressed) => LogInteraction(kind.IntroScreenName, PlayOrClose(playButtonWasPressed), IntroPayload);

    public void LogProgressionScreenShown() => LogShown(kind.ProgressionScreenName, GetProgressionScreenAnalyticsPayload());

    public void LogProgressionScreenInfoInteraction() => LogInteraction(kind.ProgressionScreenName, "info_popup", GetProgressionScreenAnalyticsPayload());

    public void LogProgressionScreenInteraction(bool playButtonWasPressed) =>
        LogInteraction(kind.ProgressionScreenName, PlayOrClose(playButtonWasPressed), GetProgressionScreenAnalyticsPayload());

    public void LogConfirmationScreenShown() => LogShown(kind.ConfirmationScreenName, GetConfirmationScreenAnalyticsPayload());

    /// <summary>
    /// Logged as a revive, with the same payload as the showing of the confirmation screen, so the
    /// two can be matched.
    /// </summary>
    public void LogConfirmationScreenInteraction(string screenName, int levelNumber, string? gameTypeFlow, bool isHardLevelVisuals, bool isBoughtWithCoins) =>
        TileGameAnalytics.LogRevive(screenName, levelNumber, gameTypeFlow, isHardLevelVisuals, isBoughtWithCoins, GetConfirmationScreenAnalyticsPayload());

    public void LogCurrencyTransaction(string screenName, int coinsAmount, int levelNumber, string? gameType, int currencyBalance) =>
        TileGameAnalytics.LogCurrencyTransaction(screenName, coinsAmount, kind.ItemTransactionType, levelNumber, gameType, currencyBalance, null);

    /// <summary>
    /// The item must have an id. Its own Count is passed ahead of itemCount, and gameTypeFlow
    /// serves only to tell whether the level was a random one.
    /// </summary>
    public void LogRewardResultItem(ItemData item, int levelNumber, string? gameType, string? gameTypeFlow, string screenName, int itemCount) =>
        TileGameAnalytics.LogItemTransaction(new(item.Id!, item.Count, itemCount, kind.ItemTransactionType, screenName)
        {
            LevelNumber = levelNumber,
            GameType = gameType,
            IsRandomLevel = TileGameAnalytics.IsRandomLevel(gameTypeFlow),
        });

    /// <summary>
    /// Null sends the event without a payload. An override is asked at each showing, info tap and
    /// button press, so it should give the state of that moment.
    /// </summary>
    protected virtual Dictionary<string, object?>? GetProgressionScreenAnalyticsPayload() => null;

    /// <summary>
    /// Used both for the showing of the confirmation screen and for the revive logged from it; null
    /// again means no payload.
    /// </summary>
    protected virtual Dictionary<string, object?>? GetConfirmationScreenAnalyticsPayload() => null;

    static string PlayOrClose(bool playButtonWasPressed) => playButtonWasPressed ? "play_now" : "close";

    /// <summary>
    /// The subgame is the one that the analytics hold at the time of the call, not one taken from
    /// the event.
    /// </summary>
    static void LogShown(string screenName, Dictionary<string, object?>? payload) =>
        SDK.Analytics.LogScreenShown(new Event { ScreenName = screenName, Subgame = SDK.Analytics.Subgame, Payload = payload });

    static void LogInteraction(string screenName, string element, Dictionary<string, object?>? payload) => SDK.Analytics.LogEvent(new Event
    {
        Name = TileGameAnalyticsEvents.ScreenInteraction,
        ScreenName = screenName,
        ArgumentType = "screen_element",
        ArgumentValue = element,
        Subgame = SDK.Analytics.Subgame,
        Payload = payload,
    });

    /// <summary>
    /// Only these three states are logged and others pass silently. A start is logged with the
    /// map's name and a completion with the fixed "Game_End", wherever the change came from.
    /// </summary>
    void OnStateChanged(LiveOpsEventModel changed)
    {
        if (changed.State == LiveOpsEventState.Started) TileGameAnalytics.LogLiveOpsEventStart(TileGameAnalytics.MapName, changed);
        else if (changed.State == LiveOpsEventState.Completed) TileGameAnalytics.LogLiveOpsEventComplete("Game_End", changed);
        else if (changed.State == LiveOpsEventState.Ended) TileGameAnalytics.LogLiveOpsEventEnd(kind, null, changed);
    }

    /// <summary>
    /// Runs on GoalFinishing and passes the model on as it is at that moment.
    /// </summary>
    void OnGoalFinishing(LiveOpsEventModel proceeding) => TileGameAnalytics.LogLiveOpsEventObjectiveProgress(kind, proceeding);
}
