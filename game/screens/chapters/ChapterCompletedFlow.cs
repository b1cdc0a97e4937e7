using System.Numerics;
using Halvark.UI;

namespace Tiles;

/// <summary>Shows the photo of a place that is done, and leaves it on the map while there is no journal for it.</summary>
public sealed class ChapterCompletedFlow(
    INavigation navigation, ITileGameChapterLevelManager chapterLevelManager, IThemeAssetsProvider themeAssetsProvider, MapPresenter mapPresenter)
{
    /// <summary>From the prizes of a place to its photo.</summary>
    public IDisposable? KeepDimming() => BackdropKeeper.Hold(navigation);

    public async Task ShowChapterCompletedFlow(int levelNumber)
    {
        var isJournalEnabled = TileGameCategorySetManager.PolaroidsJournalEnabled;
        var node = mapPresenter.GetLevelNodeView(levelNumber);
        if (!isJournalEnabled && node == null) return;
        if (chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber) is not { } chapter) return;
        if (themeAssetsProvider.GetThemeForChapter(chapter).ThumbnailSprite is not { } photo) return;

        await navigation.Push<ChapterCompletedScreen, ChapterCompletedIntent>(new()
        {
            MoveToJournal = isJournalEnabled,
            PhotoPosition = isJournalEnabled ? Vector3.Zero : node!.Photo.WorldPosition,
            PhotoSprite = photo,
        }).CloseTask;
        if (mapPresenter.GetLevelNodeModel(levelNumber) is { IsEndOfChapter: true } model) model.HasPhoto = !isJournalEnabled;
    }
}
