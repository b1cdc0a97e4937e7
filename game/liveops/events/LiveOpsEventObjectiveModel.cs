/*
 * Pairs an objective of the server with its goals, of which only the goals are stored.
 */
using Halvark.LiveOpsClient;
using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class LiveOpsEventObjectiveModel
{
    public LiveOpsEventObjectiveModel() { }

    public LiveOpsEventObjectiveModel(EventObjectiveModel eventObjective) =>
        (ConfigRef, ObjectiveModel) = (eventObjective.ConfigRef, new(eventObjective.Objective ?? new()));

    /// <summary>
    /// Not marked for JSON, so it is null in progress read from storage.
    /// </summary>
    public string? ConfigRef { get; }

    [JsonProperty("objective_model")]
    public LiveOpsObjectiveModel ObjectiveModel { get; private set; } = new();
}
