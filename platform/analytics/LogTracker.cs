/*
 * Writes events as JSON to the log at info level, if the logger offers that level.
 */
using Halvark.Logging;

namespace Halvark;

sealed class LogTracker : IAnalyticsTracker
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Analytics");

    public void LogEvent(Event e) => logger.Info?.Log(JSON.Serialize(e));
}
