namespace Tiles;

public static class LiveOpsEventTypes
{
    public const string GoldenTileEventTypeKey = "golden_tiles";
    public const string LevelExpressEventTypeKey = "level_express";

    /// <summary>Of two kinds that the server sends together, only the first is offered.</summary>
    public static readonly IReadOnlyList<string> ByPriority = [GoldenTileEventTypeKey, LevelExpressEventTypeKey];
}
