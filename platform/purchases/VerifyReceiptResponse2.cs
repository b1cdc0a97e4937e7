using Newtonsoft.Json;

namespace Halvark;

/// <summary>What a purchase gives to the player.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class VerifyReceiptResponse2
{
    [JsonProperty("items")]
    [JsonConverter(typeof(ReadableListConverter<UserReward>))]
    public UserReward[] Items { get; set; } = [];

    /// <summary>No money was paid.</summary>
    [JsonProperty("sandbox")]
    public bool Sandbox { get; set; }
}
