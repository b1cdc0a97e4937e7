/*
 * Ties a chapter's config to its range of levels.
 */
namespace Tiles;

/// <summary>A chapter on the map.</summary>
public sealed class Theme(TileGameChapterConfig chapterConfig, IThemeAssetsProvider themeAssetsProvider, int startLevel, int endLevel)
{
    public int StartLevel => startLevel;

    public int EndLevel => endLevel;

    public TileGameChapterConfig ChapterConfig => chapterConfig;

    /// <summary>
    /// Asked for once and then kept, so a theme that arrives later shows only in a new Theme.
    /// </summary>
    public ThemeAsset ThemeAsset => field ??= themeAssetsProvider.GetThemeForChapter(chapterConfig);
}
