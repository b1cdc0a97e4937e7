using Halvark.Logging;

namespace Halvark;

/// <summary>The plain log, for packages that write their tags themselves. It shares its level with the tagged loggers.</summary>
public static class Logger
{
    /// <summary>Errors are always on.</summary>
    public static LogLevel LogLevel
    {
        get => (LogLevel)(Settings.LogLevel + 1);
        set => Settings.LogLevel = (Logging.LogLevel)Math.Max((int)value - 1, 0);
    }

    static LoggerSettings Settings => LoggerFactory.Default.Settings;

    public static void LogError(string message) => Logs.Error?.Log(message);

    public static void LogWarning(string message) => Logs.Warning?.Log(message);

    public static void Log(string message) => Logs.Info?.Log(message);

    public static void LogVerbose(string message) => Logs.Verbose?.Log(message);
}
