/*
 * Finds the chapter of the level in the game model anew on each call and lets the subclass pick
 * one schema from its settings. The result is null without a configuration, a matching chapter or
 * settings.
 */
using Tiles.ChapterManagement;

namespace Tiles;

/// <summary>Takes the settings from the chapter of the level being played.</summary>
public abstract class BaseSchemaConfigProviderFromChapter<T>(
    string flowType, ITileGameChapterLevelManager chapterLevelManager, IGameModel gameModel) : ISchemaConfigProvider<T> where T : class
{
    public string FlowType => flowType;

    public T? GetSchemaConfig() =>
        chapterLevelManager.ChaptersConfig?.GetChapter(gameModel.LevelNumber)?.Config is { } config ? GetSchemaConfig(config) : null;

    protected abstract T? GetSchemaConfig(TileGameSpecificChapterConfig chapterConfig);
}
