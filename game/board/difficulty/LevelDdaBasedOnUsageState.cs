/*
 * Keeps one level's journal data beside the weighted usage and the pain computed from it.
 */
namespace Tiles;

public sealed record LevelDdaBasedOnUsageState(LevelUsageData LevelUsageData, float LevelUsage, float Pain);
