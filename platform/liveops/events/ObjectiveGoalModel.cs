/*
 * Describes one goal of an objective: the target number, the rewards, the localisation keys and
 * settings apart from the objective's own. A list missing from the JSON stays an empty array, not
 * null.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ObjectiveGoalModel
{
    [JsonProperty("objective_settings")]
    public ObjectiveSettingsModel? ObjectiveSettings { get; init; }

    [JsonProperty("target")]
    public int Target { get; init; }

    [JsonProperty("rewards")]
    [JsonConverter(typeof(ReadableListConverter<ItemContent>))]
    public ItemContent[] Rewards { get; init; } = [];

    [JsonProperty("localisation_keys")]
    [JsonConverter(typeof(ReadableListConverter<LocalisationKey>))]
    public LocalisationKey[] LocalisationKeys { get; init; } = [];
}
