using Engine;
using Newtonsoft.Json.Linq;
using Tiles;

namespace Levels;

/// <summary>Who keeps losing a level of the map gets fewer kinds of tiles with each defeat.</summary>
static class Help
{
    /// <summary>The kinds taken away after no defeat, after one and so on.</summary>
    static readonly int[] KindsTaken = [0, 3, 6, 9, 12];

    /// <summary>The numbers of kinds that a level can be dealt with: its own, then fewer with each defeat.</summary>
    public static int[] GetSteps(LevelPlan plan, int iconTypes) => plan.Chapter.IsPicture || iconTypes <= LevelMaker.MinIconTypes
        ? [iconTypes]
        : [.. KindsTaken.Select(taken => Math.Max(iconTypes - taken, LevelMaker.MinIconTypes)).Distinct()];

    /// <summary>The settings of a chapter. A defeat costs 20 percent, and what is left decides on the kinds.</summary>
    public static JObject Describe() => new()
    {
        ["ranges"] = new JArray(Range(0, 25, defeats: 4), Range(25, 45, defeats: 3), Range(45, 65, defeats: 2), Range(65, 85, defeats: 1), Range(85, 100, defeats: 0)),
        ["prev_levels_amount"] = 3,
        ["retry_weight"] = 0.8,
        ["revive_weight"] = 0.1,
        ["powerup_magicmatch_weight"] = 0.04,
        ["powerup_shuffle_weight"] = 0.04,
        ["powerup_undo_weight"] = 0.02,
        ["max_level_usage_prev"] = 8,
        ["max_level_usage_current"] = 4,
        ["types_min"] = LevelMaker.MinIconTypes,
        ["types_max"] = LevelMaker.MaxIconTypes,
    };

    static JObject Range(int from, int to, int defeats) => new() { ["from"] = from, ["to"] = to, ["diff"] = -KindsTaken[defeats] };

    /// <summary>Lays out a level with so many kinds, as the game does.</summary>
    public sealed class LayoutFactory(int iconTypes) : IFactory<Level, NewGameParams, LevelLayout>
    {
        public LevelLayout Create(Level level, NewGameParams gameParams)
        {
            var layout = new LevelLayoutFactory().Create(level);
            LevelLayoutTileCountAdjuster.SetTileIconsCount(layout, iconTypes);
            return layout;
        }
    }
}
