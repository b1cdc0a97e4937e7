/*
 * Holds an ordered list of goals in two roles: built from the client's model it is the live
 * objective, and read from JSON it is saved progress. LoadFromSave lays only the collected amounts
 * over the live goals, whose targets and rewards stay the client's.
 */
using Halvark.LiveOpsClient;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>Goals that are reached one after the other.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class LiveOpsObjectiveModel
{
    public LiveOpsObjectiveModel() { }

    public LiveOpsObjectiveModel(ObjectiveModel objective) =>
        (Id, ObjectiveGoals) = (objective.Id, [.. objective.ObjectiveGoals.Select(goal => new LiveOpsGoalModel(goal))]);

    [JsonProperty("id")]
    public int Id { get; private set; }

    [JsonProperty("objective_goals")]
    public List<LiveOpsGoalModel> ObjectiveGoals { get; private set; } = [];

    public void LoadFromSave(LiveOpsObjectiveModel? saved)
    {
        // Goals are paired by position; live goals beyond the saved list are left as they are, and
        // a null saved goal or a negative amount becomes 0.
        foreach (var (own, old) in ObjectiveGoals.Zip((IEnumerable<LiveOpsGoalModel?>?)saved?.ObjectiveGoals ?? [])) own.Collected = Math.Max(0, old?.Collected ?? 0);
    }
}
