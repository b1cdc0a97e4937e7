using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>Takes analytics events into a file that can be read while the game runs.</summary>
sealed class EventsEndpoint : IEndpoint
{
    public string Path => "/api/v4/events/log";

    public ServerAnswer Answer(ServerRequest request)
    {
        _ = request.Account;
        LineFile.Append(request.Server.EventsFile, request.Body["events"] as JArray ?? []);
        return ServerAnswer.Json([]);
    }
}
