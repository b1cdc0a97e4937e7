namespace Desktop;

/// <summary>The player has changed their mind, or could not pay.</summary>
sealed class RevokeEndpoint : IEndpoint
{
    public string Path => "/api/v4/payments/revoke";

    public ServerAnswer Answer(ServerRequest request)
    {
        request.Account.Intents.Remove((string?)request.Body["store_product_id"] ?? "");
        request.Server.Accounts.Save();
        return ServerAnswer.Json([]);
    }
}
