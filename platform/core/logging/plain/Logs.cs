using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>What the plain log writes to, by level, and its groups.</summary>
public sealed class Logs
{
    readonly Dictionary<string, LogGroup> groups = [];

    public static ILogHandler? Error => Logging.Log.Logger.Error;

    public static ILogHandler? Warning => Logging.Log.Logger.Warning;

    public static ILogHandler? Info => Logging.Log.Logger.Info;

    public static ILogHandler? Verbose => Logging.Log.Logger.Verbose;

    /// <summary>The one group of this name.</summary>
    public static LogGroup LogGroup(string name)
    {
        var groups = App.Share<Logs>().groups;
        return groups.TryGetValue(name, out var group) ? group : groups[name] = new(name);
    }
}
