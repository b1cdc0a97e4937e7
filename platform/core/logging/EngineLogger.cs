namespace Halvark.Logging;

/// <summary>Writes to the engine's log.</summary>
sealed class EngineLogger(LoggerSettings settings, string prefix) : ILogger
{
    readonly LogHandler error = new(prefix, Engine.Log.Error);
    readonly LogHandler warning = new(prefix, Engine.Log.Warning);
    readonly LogHandler info = new(prefix, Engine.Log.Info);

    public ILogHandler? Error => From(LogLevel.Error, error);

    public ILogHandler? Warning => From(LogLevel.Warning, warning);

    public ILogHandler? Info => From(LogLevel.Info, info);

    public ILogHandler? Verbose => From(LogLevel.Verbose, info);

    LogHandler? From(LogLevel level, LogHandler handler) => settings.LogLevel >= level ? handler : null;
}
