namespace Halvark;

/// <summary>Takes the events of game and platform, and hands them to the trackers.</summary>
public sealed class Analytics
{
    IReadOnlyList<IAnalyticsTracker> trackers = [new LogTracker()];

    public Analytics()
    {
        SessionHelper.SessionStarted += () => SessionStarted?.Invoke();
        SessionHelper.SessionResumed += () => SessionResumed?.Invoke();
        SessionHelper.SessionEnded += () => SessionEnded?.Invoke();
    }

    public event Action? SessionStarted;

    public event Action? SessionResumed;

    public event Action? SessionEnded;

    /// <summary>Stands in every event that names none of its own.</summary>
    public string? GameType { get; set; }

    public string? Subgame { get; set; }

    public string? LastShownScreenName { get; private set; } = "App_Start";

    public AnalyticsSessionHelper SessionHelper { get; } = new();

    public void Init() => SessionHelper.Init();

    /// <summary>In place of those before.</summary>
    public void SetTrackers(params IReadOnlyList<IAnalyticsTracker> trackers) => this.trackers = trackers;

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

    public void LogEvent(Event e)
    {
        foreach (var tracker in trackers) tracker.LogEvent(e);
    }

    public void LogScreenShown(string? screenName, string? argumentType, string? argumentValue, Dictionary<string, object?>? payload = null)
    {
        LastShownScreenName = screenName;
        LogEvent("Screen_Shown", argumentType, argumentValue, GameType, screenName, payload);
    }

    public void LogScreenShown(Event e)
    {
        LastShownScreenName = e.ScreenName;
        LogEvent(e with { Name = "Screen_Shown" });
    }
}
