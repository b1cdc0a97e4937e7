namespace Tiles;

/// <summary>How the goals of a level are made.</summary>
/// <param name="OverallMultiplier">The share of the level's tiles that become goal tiles, 0 to 1.</param>
/// <param name="GoalWeights">One weight for each goal; their sum is 1.</param>
public sealed record GoalsSchema(float OverallMultiplier, IReadOnlyList<float> GoalWeights);
