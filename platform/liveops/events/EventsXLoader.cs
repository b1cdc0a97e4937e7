using Engine;
using Halvark.Logging;

namespace Halvark.LiveOpsClient;

/// <summary>The events of the server, or the stored ones while the server does not know the player yet and one of them still runs.</summary>
sealed class EventsXLoader(
    EventsCurrentRequestHandler request, FileDataCache<EventsCurrentResponse> cache, RequestToken initialisation, LiveOpsLogs logs)
{
    readonly ILogger logger = logs.For();

    public async Task<EventsCurrentResponse?> LoadDataAsync()
    {
        var fromServer = request.InvokeAsync();
        if (!initialisation.IsFree && cache.LoadData() is { } cached && Array.Exists(cached.Events, IsOn))
        {
            logger.Info?.Log("Token is busy, return events from cache.");
            fromServer.Forget();
            return cached;
        }

        await fromServer;
        return request.EventsCurrentResponse;
    }

    /// <summary>The events of last week would keep those of this week away until the next start.</summary>
    static bool IsOn(EventModel e) => !(e.EndAt <= App.Current.Clock.GetUtcNow().ToUnixTimeSeconds());
}
