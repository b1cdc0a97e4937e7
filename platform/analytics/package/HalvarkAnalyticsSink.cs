/*
 * Converts each pipeline event with ToEvent and puts it into an upload queue of its own, which
 * Initialize starts.
 */
using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>Brings the events of the pipeline to the maker's server.</summary>
sealed class HalvarkAnalyticsSink : IAnalyticsSink
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Analytics");
    readonly EventUpload upload = new("new_kvq_analytics_binary_queue", formatVersion: 1, delay: 2000, startupDelay: 15000, reportsItself: false);

    /// <summary>
    /// Nobody awaits the start, so Init goes on to the next sink.
    /// </summary>
    public void Initialize() => upload.Start().Forget();

    public void SendEvent(AnalyticsEvent e)
    {
        // The data is serialized only when there is an info log to take it.
        if (logger.Info is { } info)
        {
            info.Log($"Event \"{e.Name}\" offline: {ConnectionWatch.Shared.IsOffline}");
            info.Log($"Data: {JSON.Serialize(e.Data)}");
            info.Log($"Payload: {JSON.Serialize(e.Payload)}");
        }

        upload.Add(e.ToEvent());
    }
}
