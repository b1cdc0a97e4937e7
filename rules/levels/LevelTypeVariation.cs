namespace Tiles;

/// <summary>The names under which built-in test levels are offered. A level itself has a <see cref="LevelType"/>.</summary>
public static class LevelTypeVariation
{
    public const string ClassicWithStacks = "classic_stacks";
    public const string Match4WithStacks = "match_four_stacks";
    public const string GoalsWithStacks = "goals_stacks";
    public const string TeleportingTilesWithStacks = "teleporting_stacks";

    public static readonly IReadOnlyList<string> AllTypes =
        [.. LevelType.AllTypes, ClassicWithStacks, Match4WithStacks, GoalsWithStacks, TeleportingTilesWithStacks];
}
