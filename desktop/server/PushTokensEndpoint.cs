namespace Desktop;

/// <summary>Notes by which token each installation can be reached. One whose player refuses notifications has none.</summary>
sealed class PushTokensEndpoint : IEndpoint
{
    public string Path => "/api/push_tokens/submit";

    public ServerAnswer Answer(ServerRequest request)
    {
        if ((string?)request.Body["install_id"] is not { Length: > 0 } installId) throw new Refusal(1000, "The installation has no id.");
        request.Server.Accounts.Install(installId).PushToken = (string?)request.Body["push_token"];
        request.Server.Accounts.Save();
        return ServerAnswer.Json([]);
    }
}
