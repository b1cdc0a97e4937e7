using Newtonsoft.Json;

namespace Halvark;

sealed class ConsumeCallRequest : GameServerRequest
{
    [JsonProperty("user_reward_ids")]
    public required IReadOnlyList<long> Ids { get; init; }
}
