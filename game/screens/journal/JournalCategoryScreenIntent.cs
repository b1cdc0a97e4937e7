/*
 * Carries the category to show and the bundle with its colours.
 */
namespace Tiles;

public sealed record JournalCategoryScreenIntent(TileGameCategoryBundle Bundle, TileGameChapterCategory ChapterCategory);
