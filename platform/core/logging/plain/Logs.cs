using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>What the plain log writes to, by level, and its groups.</summary>
public sealed class Logs
{
    readonly Dictionary<string, LogGroup> groups = [];

    public static ILogHandler? Error => Logger.Error;

    public static ILogHandler? Warning => Logger.Warning;

    public static ILogHandler? Info => Logger.Info;

    public static ILogHandler? Verbose => Logger.Verbose;

    static ILogger Logger => LoggerFactory.Default.GetLogger();

    /// <summary>The one group of this name.</summary>
    public static LogGroup LogGroup(string name)
    {
        var groups = App.Share<Logs>().groups;
        return groups.TryGetValue(name, out var group) ? group : groups[name] = new(name);
    }
}
