namespace Tiles;

public interface IThemeAssetsProvider
{
    ThemeAsset GetThemeForChapter(TileGameChapterConfig chapterConfig);

    /// <summary>Whether a theme has arrived that was missing before. The map must be built anew then.</summary>
    bool CheckNewThemesLoaded();
}
