/*
 * Writes under one logger name; where the logger gives null for a level, that message is dropped.
 */
using Halvark.Logging;

namespace Halvark;

/// <summary>The log lines of all notification services.</summary>
public static class PushLogger
{
    static ILogger Logger => LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "PushNotifications");

    public static void Log(string message) => Logger.Info?.Log(message);

    public static void LogError(string message) => Logger.Error?.Log(message);
}
