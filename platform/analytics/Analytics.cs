using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>
/// Takes the events of game and platform. Each goes through the processors, which may change it, and then to the trackers.
/// What was logged before <see cref="Init"/> is lost.
/// </summary>
public sealed class Analytics
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Analytics");
    readonly List<IAnalyticsEventProcessor> processors = [];
    List<IAnalyticsTracker> trackers = [];
    bool areTrackersChosen;

    public Analytics()
    {
        // First, so that a session's own events come before those of whoever listens.
        _ = new AnalyticsSessionTracker(this);
        SessionHelper.SessionStarted += () => SessionStarted?.SafeInvoke();
        SessionHelper.SessionResumed += () => SessionResumed?.SafeInvoke();
        SessionHelper.SessionEnded += () => SessionEnded?.SafeInvoke();
    }

    public event Action? SessionStarted;

    public event Action? SessionResumed;

    public event Action? SessionEnded;

    /// <summary>Stands in every event that names none of its own.</summary>
    public string? GameType { get; set; }

    public string? Subgame { get; set; }

    public string? LastShownScreenName { get; private set; } = ScreenNames.AppStart;

    public AnalyticsSessionHelper SessionHelper { get; } = new();

    public void Init()
    {
        processors.Add(new GameRoundIdEventProcessor());
        if (!areTrackersChosen)
            trackers = [new HalvarkAnalyticsTracker(), FirebaseAnalyticsTracker.Shared, new AppsFlyerAnalyticsTracker(), new AdjustAnalyticsTracker(), .. trackers];
        trackers.RemoveAll(tracker => !Start(tracker));
        SessionHelper.Init();
    }

    /// <summary>Processors may be added at any time, and run in this order.</summary>
    public void AddEventProcessor(IAnalyticsEventProcessor processor) => processors.Add(processor);

    /// <summary>One more, which needs no start.</summary>
    public void AddTracker(IAnalyticsTracker tracker) => trackers.Add(tracker);

    /// <summary>In place of the platform's own.</summary>
    public void SetTrackers(params IReadOnlyList<IAnalyticsTracker> trackers) => (this.trackers, areTrackersChosen) = ([.. trackers], true);

    public void LogEvent(string name, Dictionary<string, object?>? payload = null) => LogEvent(name, null, null, payload);

    public void LogEvent(string name, string? argumentType, string? argumentValue, Dictionary<string, object?>? payload = null) =>
        LogEvent(name, argumentType, argumentValue, GameType, null, payload);

    /// <summary>For events that may belong to no game type.</summary>
    public void LogEvent(
        string name, string? argumentType, string? argumentValue, string? gameType, string? screenName, Dictionary<string, object?>? payload = null) =>
        LogEvent(new Event
        {
            Name = name,
            ArgumentType = argumentType,
            ArgumentValue = argumentValue,
            GameType = gameType,
            ScreenName = screenName,
            Subgame = Subgame,
            Payload = payload,
        });

    /// <summary>A processor or tracker that fails is logged: whoever tells of an event must not suffer from it.</summary>
    public void LogEvent(Event e)
    {
        foreach (var processor in processors)
        {
            try
            {
                e = processor.ProcessEvent(e);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }

        foreach (var tracker in trackers)
        {
            try
            {
                tracker.LogEvent(e);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }

    public void LogGameStart(GameStartType type, string? screenName, Dictionary<string, object?>? payload = null) =>
        LogEvent(AnalyticEvents.GameStart, "game_start_type", type.ToAnalyticsString(), GameType, screenName, payload);

    public void LogGameEnd(GameEndReason reason, string? screenName, Dictionary<string, object?>? payload = null) =>
        LogEvent(AnalyticEvents.GameEnded, "reason", reason.ToString().ToLowerInvariant(), GameType, screenName, payload);

    public void LogScreenShown(string? screenName, string? argumentType, string? argumentValue, Dictionary<string, object?>? payload = null)
    {
        LastShownScreenName = screenName;
        LogEvent(AnalyticEvents.ScreenShown, argumentType, argumentValue, GameType, screenName, payload);
    }

    public void LogScreenShown(Event e)
    {
        LastShownScreenName = e.ScreenName;
        LogEvent(e with { Name = AnalyticEvents.ScreenShown });
    }

    bool Start(IAnalyticsTracker tracker)
    {
        try
        {
            tracker.Init();
            return true;
        }
        catch (Exception e)
        {
            logger.Error?.Log($"Exception during {tracker.GetType().Name} initialization");
            Log.Exception(e);
            return false;
        }
    }
}
