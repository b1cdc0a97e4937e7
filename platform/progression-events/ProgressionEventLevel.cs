/*
 * Holds one level of an event as JSON; ProgressionEvent finds it by its place in the list, not by
 * Number, and takes the reward to record from Rewards.
 */
using Newtonsoft.Json;

namespace Halvark.ProgressionEvents;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ProgressionEventLevel<TProgressionEventLevelConfig>
{
    /// <summary>As the server counts.</summary>
    [JsonProperty("number")]
    public int Number { get; set; }

    [JsonProperty("config")]
    public TProgressionEventLevelConfig? Config { get; set; }

    /// <summary>For winning it.</summary>
    [JsonProperty("rewards")]
    public List<Reward>? Rewards { get; set; }

    [JsonProperty("loss_rewards")]
    public List<Reward>? LossRewards { get; set; }

    [JsonProperty("level_config_id")]
    public int LevelConfigId { get; set; }
}
