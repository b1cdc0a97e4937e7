using Newtonsoft.Json;

namespace Halvark;

[JsonObject(MemberSerialization.OptIn)]
sealed class UnconsumedResponse
{
    [JsonProperty("items", Required = Required.Always)]
    [JsonConverter(typeof(ReadableListConverter<UserReward>))]
    public UserReward[] Items { get; set; } = [];
}
