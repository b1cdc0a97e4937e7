/*
 * Finds the chapter of a level and takes the background or the thumbnail from the theme of that
 * chapter.
 */
using Engine;

namespace Tiles;

/// <summary>Shows the landscape of the level's chapter behind the board.</summary>
public sealed class GameBackgroundSpriteProviderMap(
    ITileGameChapterLevelManager chapterLevelManager, IThemeAssetsProvider themeAssetsProvider, ThemeAssetsContainer themeAssetsContainer)
    : IGameBackgroundSpriteProvider
{
    public Sprite? GetGameBackgroundSprite(int levelNumber) => ThemeOf(levelNumber).GameBackgroundSprite;

    public Sprite? GetGameThumbnailSprite(int levelNumber) => ThemeOf(levelNumber).ThumbnailSprite;

    /// <summary>
    /// Without a chapters config, or when no chapter is found for the level, the first fallback
    /// theme is used, so that list must not be empty.
    /// </summary>
    ThemeAsset ThemeOf(int levelNumber) => chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber) is { } chapter
        ? themeAssetsProvider.GetThemeForChapter(chapter)
        : themeAssetsContainer.FallbackThemeAssets[0];
}
