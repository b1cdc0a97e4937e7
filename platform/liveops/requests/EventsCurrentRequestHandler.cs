namespace Halvark.LiveOpsClient;

/// <summary>Asks for the events, and keeps the last answer for when there is none.</summary>
sealed class EventsCurrentRequestHandler(
    EngineHttpClient client, LiveOpsRequestCreator requestCreator, FileDataCache<EventsCurrentResponse> cache, RequestToken initialisation)
    : BaseRequestHandler(RequestOrder.Waiting, initialisation)
{
    /// <summary>Null when neither the server nor the cache has any.</summary>
    public EventsCurrentResponse? EventsCurrentResponse { get; private set; }

    protected override async Task HandleAsync()
    {
        var response = await client.SendAsync<EventsCurrentResponse, ErrorResponse>("/api/v1/events/current", HttpMethod.Post, requestCreator.Create());
        if (response.IsSuccessful) cache.CacheData(response.Data!);
        EventsCurrentResponse = response.IsSuccessful ? response.Data : cache.LoadData();
    }
}
