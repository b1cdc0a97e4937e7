namespace Desktop;

/// <summary>Greets a player of the live-ops server.</summary>
sealed class LiveOpsInitEndpoint : IEndpoint
{
    public string Path => "/api/v1/init";

    public ServerAnswer Answer(ServerRequest request) => ServerAnswer.Json(new() { ["catalog"] = Catalogue.Of(request.Server, DateTime.UtcNow) });
}
