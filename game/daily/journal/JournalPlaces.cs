using Engine;

namespace Tiles;

/// <summary>The places of the map as the journal names them, by their themes.</summary>
public sealed class JournalPlaces(ITileGameChapterLevelManager chapterLevelManager, IThemeAssetsProvider themeAssetsProvider)
{
    List<TileGameChapterConfig> Chapters => chapterLevelManager.ChaptersConfig?.Chapters ?? [];

    /// <summary>Null for a place that is no longer on the map.</summary>
    public TileGameChapterConfig? Find(string theme) => Chapters.Find(chapter => chapter.Config?.Theme == theme);

    /// <summary>The same photo that the map shows.</summary>
    public Sprite? GetPhoto(string theme) => Find(theme) is { } chapter ? themeAssetsProvider.GetThemeForChapter(chapter).ThumbnailSprite : null;

    /// <summary>The levels that bring the photos which a category still lacks, the nearest first.</summary>
    public IReadOnlyList<int> GetOpeningLevels(TileGameChapterCategory category) =>
        [.. category.Themes.Except(category.CompletedChapters).Select(Find).OfType<TileGameChapterConfig>().Select(chapter => chapter.LevelNumberFinish).Order()];

    /// <summary>The picture of a category, or of one of its places until that has arrived.</summary>
    public Sprite? GetPicture(TileGameChapterCategory category, TileGameCategoryBundle look) =>
        look.CategoryImage ?? category.CompletedChapters.Concat(category.Themes).Select(GetPhoto).FirstOrDefault(photo => photo != null);
}
