using Engine;

namespace Halvark.Logging;

/// <summary>The level that all loggers share. The launch argument "kvqloglevel" holds over everything set here.</summary>
public sealed class LoggerSettings
{
    readonly LogLevel? launchLevel;
    LogLevel level = LogLevel.Error;

    public LoggerSettings()
    {
        launchLevel = ReadLaunchLevel();
        SetNativeLogLevel(LogLevel);
    }

    public LogLevel LogLevel
    {
        get => launchLevel ?? level;
        set
        {
            level = value;
            SetNativeLogLevel(LogLevel);
        }
    }

    /// <summary>The plugins log at the same level.</summary>
    static void SetNativeLogLevel(LogLevel level) => Plugins.Call("com.halvark.logging.KVQLog", "setLogLevel", (int)level);

    static LogLevel? ReadLaunchLevel()
    {
        var text = CommandLine.Get("kvqloglevel");
        if (string.IsNullOrEmpty(text)) return null;
        if (Enum.TryParse<LogLevel>(text, ignoreCase: true, out var level) && Enum.IsDefined(level))
        {
            Log.Info($"[KVQSDK] Using --kvqloglevel override \"{text}\"");
            return level;
        }

        Log.Info($"[KVQSDK] Unknown --kvqloglevel argument \"{text}\"");
        return null;
    }
}
