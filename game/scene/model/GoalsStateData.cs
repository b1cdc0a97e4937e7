/*
 * Holds goal details as text, null until set, that reach GameStateData through LevelTypesData.
 */
namespace Tiles;

public sealed class GoalsStateData
{
    public string? GoalsTilesPercent { get; set; }

    public string? GoalsAmount { get; set; }

    public string? GoalsTilesBreakdown { get; set; }

    public string? GoalsCompletedBreakdown { get; set; }
}
