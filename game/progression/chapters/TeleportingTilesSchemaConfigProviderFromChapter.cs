/*
 * Supplies the teleporting tiles schema for the level being played: the base class finds the
 * chapter's settings, and this class picks the schema, which may be null.
 */
using Tiles.ChapterManagement;

namespace Tiles;

public sealed class TeleportingTilesSchemaConfigProviderFromChapter(
    string flowType, ITileGameChapterLevelManager chapterLevelManager, IGameModel gameModel)
    : BaseSchemaConfigProviderFromChapter<TeleportingTilesSchemaConfig>(flowType, chapterLevelManager, gameModel)
{
    protected override TeleportingTilesSchemaConfig? GetSchemaConfig(TileGameSpecificChapterConfig chapterConfig) => chapterConfig.TeleportingTilesSchemaConfig;
}
