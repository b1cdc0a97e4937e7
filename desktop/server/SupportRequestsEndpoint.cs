namespace Desktop;

/// <summary>Keeps the requests for help in "support.jsonl", beside the events.</summary>
sealed class SupportRequestsEndpoint : IEndpoint
{
    public string Path => "/api/v2/requests";

    public ServerAnswer Answer(ServerRequest request)
    {
        LineFile.Append(System.IO.Path.Combine(System.IO.Path.GetDirectoryName(request.Server.EventsFile)!, "support.jsonl"), [request.Body]);
        return ServerAnswer.Json([]);
    }
}
