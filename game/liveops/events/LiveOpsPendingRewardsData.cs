using Newtonsoft.Json;

namespace Tiles;

/// <summary>What a won game has earned in an event, until the player has it.</summary>
[JsonObject(ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class LiveOpsPendingRewardsData
{
    /// <summary>Of the goals that it completes, the first one first.</summary>
    [JsonProperty("PendingRewards")]
    public List<PendingRewardData?> PendingRewards { get; set; } = [];

    [JsonProperty("LiveOpsEventId")]
    public int LiveOpsEventId { get; set; }

    [JsonProperty("RemainingAmountToCollect")]
    public int RemainingAmountToCollect { get; set; }

    /// <summary>What the event held when this was written. The two are saved apart: if it holds more now, that much is claimed already.</summary>
    [JsonProperty("CollectedBefore")]
    public long? CollectedBefore { get; set; }

    /// <summary>What other events owe.</summary>
    [JsonProperty("Earlier")]
    public List<LiveOpsPendingRewardsData?>? Earlier { get; set; }
}
