using System.Diagnostics.CodeAnalysis;

namespace Tiles;

public static class GoalsSchemaFactoryFromData
{
    [return: NotNullIfNotNull(nameof(config))]
    public static GoalsSchema? Create(GoalsSchemaConfig? config)
    {
        if (config == null) return null;
        config.Validate(dryRun: false);
        // Weights that are less than nothing, or add up to nothing, do not say how to share the tiles.
        var weights = config.GoalWeights!;
        if (!weights.TrueForAll(weight => weight >= 0) || weights.Sum() == 0) weights = GoalsSchemaConfig.DefaultGoalsWeights;
        var sum = weights.Sum();
        return new(config.OverallMultiplier / 100, [.. weights.Select(weight => weight / sum)]);
    }
}
