namespace Desktop;

/// <summary>Sends the events of these days.</summary>
sealed class CurrentEventsEndpoint : IEndpoint
{
    public string Path => "/api/v1/events/current";

    public ServerAnswer Answer(ServerRequest request) => ServerAnswer.Json(new() { ["events"] = WeeklyEvents.At(request.Server, DateTime.UtcNow) });
}
