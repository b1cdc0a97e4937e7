/*
 * Names a stopwatch and tells which circumstances should pause it.
 */
namespace Tiles;

public sealed record StopwatchSetting(string Id, bool ShouldPauseWhenAppNotInFocus, bool ShouldPauseWhenGameIsPaused);
