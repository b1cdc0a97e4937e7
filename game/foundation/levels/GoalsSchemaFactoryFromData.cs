/*
 * Builds a GoalsSchema from its config, passing null through. The config is validated before its
 * weights are read, and default weights step in when the sum isn't positive.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tiles;

public static class GoalsSchemaFactoryFromData
{
    [return: NotNullIfNotNull(nameof(config))]
    public static GoalsSchema? Create(GoalsSchemaConfig? config)
    {
        if (config == null) return null;
        config.Validate(dryRun: false);
        // Weights that add up to nothing say nothing about the goals.
        var weights = config.GoalWeights!.Sum() > 0 ? config.GoalWeights! : GoalsSchemaConfig.DefaultGoalsWeights;
        var sum = weights.Sum();
        return new(config.OverallMultiplier / 100, [.. weights.Select(weight => weight / sum)]);
    }
}
