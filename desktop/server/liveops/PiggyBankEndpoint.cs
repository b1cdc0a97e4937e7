namespace Desktop;

/// <summary>Sends the coin jar, which is the same for everybody.</summary>
sealed class PiggyBankEndpoint : IEndpoint
{
    public string Path => "/api/v1/piggy_banks/current";

    public ServerAnswer Answer(ServerRequest request) =>
        ServerAnswer.Json(new() { ["piggy_bank"] = Campaigns.Load(request.Server, DateTimeOffset.UtcNow)["piggy_bank"] });
}
