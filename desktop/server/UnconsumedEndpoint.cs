using Newtonsoft.Json.Linq;

namespace Desktop;

/// <summary>Lists the rewards that wait for the player.</summary>
sealed class UnconsumedEndpoint : IEndpoint
{
    public string Path => "/api/v4/rewards/unconsumed";

    public ServerAnswer Answer(ServerRequest request) => ServerAnswer.Json(new() { ["items"] = JArray.FromObject(request.Account.Grants) });
}
