using Halvark.LiveOpsClient;
using Newtonsoft.Json;

namespace Tiles;

/// <summary>So much is to be collected for a prize.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LiveOpsGoalModel
{
    public LiveOpsGoalModel() { }

    public LiveOpsGoalModel(ObjectiveGoalModel goal) => (Target, Rewards, Settings) = (goal.Target, goal.Rewards, new(goal.ObjectiveSettings));

    [JsonProperty("collected")]
    public int Collected { get; set; }

    public int Target { get; }

    public IReadOnlyList<ItemContent> Rewards { get; } = [];

    /// <summary>Null for a goal without one.</summary>
    public ItemContent? Reward => Rewards is [{ } first, ..] ? first : null;

    public LiveOpsObjectiveSettings Settings { get; } = new(null);
}
