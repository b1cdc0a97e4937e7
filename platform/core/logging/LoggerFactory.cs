using Engine;

namespace Halvark.Logging;

/// <summary>Makes loggers that share one level and put their tags before each message.</summary>
public sealed class LoggerFactory
{
    readonly Dictionary<string, ILogger> loggers = [];

    public static LoggerFactory Default => App.Share<LoggerFactory>();

    public LoggerSettings Settings { get; } = new();

    /// <summary>The same logger for the same tags; blank ones are skipped.</summary>
    public ILogger GetLogger(params string?[] tags) => Logger(CreateFullPrefix(tags));

    public ILogger GetLogger<T>(params string?[] tags) => Logger(CreateFullPrefix(tags, typeof(T).Name));

    internal static string CreateFullPrefix(string?[] tags, string? typeName = null)
    {
        var prefix = string.Concat(tags.Where(tag => !string.IsNullOrWhiteSpace(tag)).Select(tag => $"[{tag}]"));
        if (!string.IsNullOrEmpty(typeName)) return $"{prefix}<{typeName}> ";
        return prefix == "" ? "" : prefix + " ";
    }

    ILogger Logger(string prefix)
    {
        if (loggers.TryGetValue(prefix, out var logger)) return logger;
        return loggers[prefix] = new EngineLogger(Settings, prefix);
    }
}
