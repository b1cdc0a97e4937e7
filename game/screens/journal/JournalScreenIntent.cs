/*
 * Carries the categories to show, in the order of their cells.
 */
namespace Tiles;

public sealed record JournalScreenIntent(IReadOnlyList<TileGameChapterCategory> Categories);
