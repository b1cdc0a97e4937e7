/*
 * Stores one earned reward as JSON, with just the members that carry a property name.
 */
using Halvark;
using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed record PendingRewardData(
    [property: JsonProperty("level")] int Level,
    [property: JsonProperty("reward")] Reward Reward,
    [property: JsonProperty("game_type_flow")] string? GameTypeFlow) : IPendingReward;
