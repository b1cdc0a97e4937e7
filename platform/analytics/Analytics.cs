using Halvark.Logging;

namespace Halvark;

/// <summary>Takes the events of game and platform. For now they go to the log.</summary>
public sealed class Analytics
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Analytics");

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

    public void LogEvent(string name, Dictionary<string, object?>? payload = null) => LogEvent(new Event { Name = name, Payload = payload });

    public void LogEvent(string name, string? argumentType, string? argumentValue, Dictionary<string, object?>? payload = null) =>
        LogEvent(new Event { Name = name, ArgumentType = argumentType, ArgumentValue = argumentValue, Payload = payload });

    public void LogEvent(
        string name, string? argumentType, string? argumentValue, string? gameType, string? screenName, Dictionary<string, object?>? payload = null) =>
        LogEvent(new Event
        {
            Name = name,
            ArgumentType = argumentType,
            ArgumentValue = argumentValue,
            GameType = gameType,
            ScreenName = screenName,
            Payload = payload,
        });

    public void LogEvent(Event e) => logger.Info?.Log(JSON.Serialize(e with { GameType = e.GameType ?? GameType, Subgame = e.Subgame ?? Subgame }));

    public void LogScreenShown(string? screenName, string? argumentType, string? argumentValue, Dictionary<string, object?>? payload = null) =>
        LogScreenShown(new Event { ScreenName = screenName, ArgumentType = argumentType, ArgumentValue = argumentValue, Payload = payload });

    public void LogScreenShown(Event e)
    {
        LastShownScreenName = e.ScreenName;
        LogEvent(e with { Name = "Screen_Shown" });
    }
}
