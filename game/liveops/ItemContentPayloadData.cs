using Halvark;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>What is in a chest of the live-ops catalogue.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ItemContentPayloadData
{
    [JsonProperty("content")]
    public List<ItemContentPayloadItem>? Content { get; set; }

    public List<Reward> Rewards => Content?.ConvertAll(item => item.ToReward()) ?? [];
}
