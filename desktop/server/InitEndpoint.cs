namespace Desktop;

/// <summary>Begins a session of an installation that has a token.</summary>
sealed class InitEndpoint : IEndpoint
{
    public string Path => "/api/v4/init";

    public ServerAnswer Answer(ServerRequest request) => ServerAnswer.Json(Session.Begin(request, request.Account));
}
