/*
 * Supplies the goals schema for the level being played: the base class finds the chapter's
 * settings, and this class picks the schema, which may be null.
 */
using Tiles.ChapterManagement;

namespace Tiles;

public sealed class GoalsSchemaConfigProviderFromChapter(
    string flowType, ITileGameChapterLevelManager chapterLevelManager, IGameModel gameModel)
    : BaseSchemaConfigProviderFromChapter<GoalsSchemaConfig>(flowType, chapterLevelManager, gameModel)
{
    protected override GoalsSchemaConfig? GetSchemaConfig(TileGameSpecificChapterConfig chapterConfig) => chapterConfig.GoalsSchemaConfig;
}
