namespace Tiles;

/// <summary>What follows the very first won level.</summary>
public static class MapGameAfterFirstLevelFlows
{
    public const string SagaMap = "saga_map";
    public const string NewGame = "new_game";

    public static IReadOnlyList<string?> AllValues { get; } = [SagaMap, NewGame];
}
