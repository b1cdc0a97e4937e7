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

    /// <summary>Nothing is missing of a full goal, which may hold more than it asks for: the server lowers targets.</summary>
    public int Missing => (int)Math.Clamp((long)Target - Collected, 0, int.MaxValue);

    public IReadOnlyList<ItemContent> Rewards { get; } = [];

    /// <summary>Null for a goal without one.</summary>
    public ItemContent? Reward => Rewards is [{ } first, ..] ? first : null;

    public LiveOpsObjectiveSettings Settings { get; } = new(null);
}
