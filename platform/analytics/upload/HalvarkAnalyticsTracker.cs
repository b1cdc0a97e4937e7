/*
 * Passes the facade's events to an EventUpload once the lengths of their texts are checked. Init
 * starts the upload without waiting for it; an event logged before the stored ones are loaded is
 * held there and added afterwards. One text that is too long drops the whole event.
 */
using Engine;
using Halvark.Logging;

namespace Halvark;

/// <summary>Brings the events of the facade to the maker's server, which takes texts up to a certain length.</summary>
sealed class HalvarkAnalyticsTracker : IAnalyticsTracker
{
    readonly ILogger logger = LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "Analytics");
    readonly EventUpload upload = new("kvq_analytics_binary_queue", formatVersion: 7, delay: 15000, startupDelay: 2000, reportsItself: true);

    public void Init()
    {
        // Earlier versions of the game look at it.
        App.Current.Preferences.Set("KVQAnalytics_BinaryQueueVersion", 8);
        upload.Start().Forget();
    }

    public void LogEvent(Event e)
    {
        if (logger.Info is { } info)
        {
            info.Log($"Event \"{e.Name}\" (\"{e.ArgumentType}\", \"{e.ArgumentValue}\", \"{e.ScreenName}\") offline: {ConnectionWatch.Shared.IsOffline}");
            info.Log($"payload: {JSON.Serialize(e.Payload)}");
        }

        // The first text that is too long ends the chain, so an event logs one error at most.
        var fits = Fits("Name", e.Name, 255) && Fits("GameType", e.GameType, 32) && Fits("ScreenName", e.ScreenName, 32)
            && Fits("ArgumentType", e.ArgumentType, 32) && Fits("ArgumentValue", e.ArgumentValue, 255) && Fits("Subgame", e.Subgame, 24);
        if (fits) upload.Add(e);
    }

    bool Fits(string field, string? value, int length)
    {
        // Null fits, and so does a text exactly at the limit: 32 characters pass for GameType, 33
        // do not.
        if (value == null || value.Length <= length) return true;
        logger.Error?.Log($"Event {field} \"{value}\" is exceeding {length} characters limit. Event will not be logged");
        return false;
    }
}
