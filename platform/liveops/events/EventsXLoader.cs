using Engine;
using Halvark.Logging;

namespace Halvark.LiveOpsClient;

/// <summary>The events of the server, or the stored ones while the server does not know the player yet.</summary>
sealed class EventsXLoader(
    EventsCurrentRequestHandler request, FileDataCache<EventsCurrentResponse> cache, RequestToken initialisation, LiveOpsLogs logs)
{
    readonly ILogger logger = logs.For();

    public async Task<EventsCurrentResponse?> LoadDataAsync()
    {
        var fromServer = request.InvokeAsync();
        if (!initialisation.IsFree && cache.LoadData() is { } cached)
        {
            logger.Info?.Log("Token is busy, return events from cache.");
            fromServer.Forget();
            return cached;
        }

        await fromServer;
        return request.EventsCurrentResponse;
    }
}
