namespace Halvark.Logging;

/// <summary>Short for messages without tags.</summary>
public static class Log
{
    public static ILogger Logger => LoggerFactory.Default.GetLogger();

    public static void Error(string message) => Logger.Error?.Log(message);

    public static void Warning(string message) => Logger.Warning?.Log(message);

    public static void Info(string message) => Logger.Info?.Log(message);

    public static void Verbose(string message) => Logger.Verbose?.Log(message);
}
