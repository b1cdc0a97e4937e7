namespace Desktop;

/// <summary>The game has given these rewards to the player.</summary>
sealed class ConsumeEndpoint : IEndpoint
{
    public string Path => "/api/v4/rewards/consume";

    public ServerAnswer Answer(ServerRequest request)
    {
        var ids = request.Body["user_reward_ids"]?.ToObject<long[]>() ?? [];
        request.Server.Accounts.Consume(request.Account, ids);
        return ServerAnswer.Json([]);
    }
}
