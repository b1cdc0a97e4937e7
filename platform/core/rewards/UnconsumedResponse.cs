using Newtonsoft.Json;

namespace Halvark;

[JsonObject(MemberSerialization.OptIn)]
sealed class UnconsumedResponse
{
    [JsonProperty("items", Required = Required.Always)]
    public List<UserReward> Items { get; set; } = [];
}
