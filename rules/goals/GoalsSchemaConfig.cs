using Newtonsoft.Json;

namespace Tiles;

/// <summary>How the goals of a level, a chapter or a picture are made.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class GoalsSchemaConfig : ValidatableConfig
{
    public const int MaxGoalsCount = 9;
    public const int DefaultOverallMultiplier = 50;

    public static List<float> DefaultGoalsWeights => [10, 20, 30, 40];

    public static GoalsSchemaConfig Default => new() { OverallMultiplier = DefaultOverallMultiplier, GoalWeights = DefaultGoalsWeights };

    /// <summary>The share of the tiles that become goals, in percent.</summary>
    [JsonProperty("goals_tiles_percent")]
    [ValidatableFloat(DefaultOverallMultiplier, MinValue = 0, MaxValue = 100)]
    public float OverallMultiplier { get; set; }

    /// <summary>One for each goal.</summary>
    [JsonProperty("types")]
    [ValidatableNotNull(nameof(DefaultGoalsWeights))]
    public List<float>? GoalWeights { get; set; }

    [ValidationMethod]
    void ValidateSum(Action<string> addErrorMessage)
    {
        if (GoalWeights!.Count <= MaxGoalsCount) return;
        addErrorMessage($"There are more than {MaxGoalsCount} goals");
        GoalWeights = GoalWeights[..MaxGoalsCount];
    }
}
