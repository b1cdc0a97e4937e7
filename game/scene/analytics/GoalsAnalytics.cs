/*
 * Describes a goals level in percentages. GetGoalsStateData computes the texts from the running
 * game, and the payload methods later copy them out of the stored GameStateData. Start events get
 * the amount and shares of the goals, mid events the progress of each, and end events the shares,
 * with the progress added after a loss or an abandoned game.
 */
using Engine;
using Halvark;

namespace Tiles;

/// <summary>How the goals share the board, and how far each has got.</summary>
public sealed class GoalsAnalytics : ILevelTypeAnalytics
{
    public static GoalsStateData? GetGoalsStateData(IGame game)
    {
        if (game.LevelType != LevelType.Goals || game.GameModeStates.Goals is not { Count: > 0 } state) return null;
        var goals = state.GetGoalsList();
        var sum = goals.Sum(goal => goal.InitialTilesCount);
        // The sum is the divisor of the breakdown, so goals without any tiles give no data.
        if (sum == 0) return null;
        return new()
        {
            GoalsAmount = AnalyticsText.Of(goals.Count),
            GoalsTilesPercent = AnalyticsText.Of(Float2Percent(sum / (float)game.TilesCountStart)),
            GoalsTilesBreakdown = FormatList(goals.Select(goal => Float2Percent(goal.InitialTilesCount / (float)sum))),
            GoalsCompletedBreakdown = FormatList(
                goals.Select(goal => Float2Percent((goal.InitialTilesCount - goal.TilesCount) / (float)goal.InitialTilesCount))),
        };
    }

    public void UpdateGameStartPayload(GameStateData game, Dictionary<string, object?> payload)
    {
        if (StateOf(game) is not { } state) return;
        payload["goals_tiles_percent"] = state.GoalsTilesPercent;
        payload["goals_amount"] = state.GoalsAmount;
        payload["goals_tiles_breakdown"] = state.GoalsTilesBreakdown;
    }

    public void UpdateGameMidPayload(GameStateData game, Dictionary<string, object?> payload)
    {
        if (StateOf(game) is { } state) payload["goals_completed_breakdown"] = state.GoalsCompletedBreakdown;
    }

    /// <summary>Whoever won has completed them all.</summary>
    public void UpdateGameEndPayload(GameEndReason reason, GameStateData game, Dictionary<string, object?> payload)
    {
        // Both updates log an error when the state is missing. Checking for it here first leaves
        // that to the second one, so it is logged once.
        if (game.LevelTypesData?.GoalsStateData != null && reason is GameEndReason.Lose or GameEndReason.Abandon) UpdateGameMidPayload(game, payload);
        UpdateGameStartPayload(game, payload);
    }

    static GoalsStateData? StateOf(GameStateData game)
    {
        if (game.LevelTypesData?.GoalsStateData is { } state) return state;
        Log.Error("Goals level does not contain a valid goals state data!");
        return null;
    }

    /// <summary>
    /// Rounds down and keeps the result within 0 to 100: 0.999 gives 99. A goal that began with no
    /// tiles divides 0 by 0, and the resulting NaN gives 0.
    /// </summary>
    static int Float2Percent(float value) => float.IsFinite(value) ? Math.Clamp((int)MathF.Floor(value * 100), 0, 100) : 0;

    /// <summary>
    /// Numbers the values from 1, so 50 and 25 become {1: 50, 2: 25}.
    /// </summary>
    static string FormatList(IEnumerable<int> values) => $"{{{string.Join(", ", values.Select((value, index) => $"{index + 1}: {value}"))}}}";
}
