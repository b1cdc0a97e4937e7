using Engine;

namespace Tiles;

/// <summary>Chooses the goals of a game.</summary>
/// <param name="playedGame">Knows the flow that is played.</param>
/// <param name="schemaConfigProviders">One for each flow that has settings of its own.</param>
/// <param name="random">Null for the application's own, which the board's seed does not bind.</param>
public sealed class GoalsFactoryFromLevel(
    IPlayedGame playedGame,
    ISchemaConfigProvider<GoalsSchemaConfig>[] schemaConfigProviders,
    Random? random = null) : IFactory<Level, LevelLayout, Goals?>
{
    const int MaxGoalsCount = 3;

    public Goals? Create(Level level, LevelLayout levelLayout)
    {
        if (level.Type != LevelType.Goals) return null;

        var schema = GetSchema(level);
        var icons = levelLayout.TileIcons.ToList();
        var goalTilesCount = (int)MathF.Floor(schema.OverallMultiplier * icons.Sum(icon => icon.Count));
        var goals = new Goals();
        foreach (var weight in schema.GoalWeights)
        {
            if (icons.Count == 0 || goals.Count == MaxGoalsCount) break;
            var index = (random ?? App.Current.Random).Next(0, icons.Count);
            goals.AddGoal(icons[index].Id, GetTilesCount((int)MathF.Floor(goalTilesCount * weight), icons[index].Count));
            icons.RemoveAt(index);
        }
        return goals;
    }

    GoalsSchema GetSchema(Level level)
    {
        if (level.GoalsSchema is { } schema) return schema;
        var config = schemaConfigProviders.LastOrDefault(provider => provider.FlowType == playedGame.Flow)?.GetSchemaConfig();
        return GoalsSchemaFactoryFromData.Create(config ?? GoalsSchemaConfig.Default);
    }

    /// <summary>The next whole number of matches above the wanted count, or all tiles when there are fewer.</summary>
    static int GetTilesCount(int wantedCount, int iconCount)
    {
        var count = wantedCount < iconCount ? wantedCount + TileSets.TilesPerMatch : iconCount;
        count -= count % TileSets.TilesPerMatch;
        return count == 0 ? TileSets.TilesPerMatch : count;
    }
}
