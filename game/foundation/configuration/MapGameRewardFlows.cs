namespace Tiles;

/// <summary>Where the rewards of a won level are given.</summary>
public static class MapGameRewardFlows
{
    public const string SagaMap = "saga_map";
    public const string GameScreen = "game_screen";

    public static IReadOnlyList<string?> AllValues { get; } = [SagaMap, GameScreen];
}
