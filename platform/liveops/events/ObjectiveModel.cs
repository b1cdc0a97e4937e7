/*
 * Describes an objective, whose rewards and settings stand beside those of its goals. A list
 * missing from the JSON stays an empty array, so it can be looped over without a check for null.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ObjectiveModel
{
    [JsonProperty("id")]
    public int Id { get; init; }

    [JsonProperty("rewards")]
    [JsonConverter(typeof(ReadableListConverter<ItemContent>))]
    public ItemContent[] Rewards { get; init; } = [];

    [JsonProperty("objective_goals")]
    [JsonConverter(typeof(ReadableListConverter<ObjectiveGoalModel>))]
    public ObjectiveGoalModel[] ObjectiveGoals { get; init; } = [];

    [JsonProperty("objective_settings")]
    public ObjectiveSettingsModel? ObjectiveSettings { get; init; }
}
