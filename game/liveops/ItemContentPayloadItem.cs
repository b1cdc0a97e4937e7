/*
 * Reads one entry of a chest's content from JSON and turns it into a Reward, whose Name takes the
 * numeric id.
 */
using Halvark;
using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ItemContentPayloadItem
{
    [JsonProperty("id")]
    public int Id { get; set; }

    [JsonProperty("quantity")]
    public int Quantity { get; set; }

    [JsonProperty("reward_type")]
    public string? RewardType { get; set; }

    public Reward ToReward() => new() { Name = Id, RewardType = RewardType, Quantity = Quantity };
}
