namespace Desktop;

/// <summary>Hears what the player does.</summary>
sealed class CampaignsEndpoint : IEndpoint
{
    public string Path => "/api/v1/campaigns";

    public ServerAnswer Answer(ServerRequest request) => ServerAnswer.Json([]);
}
