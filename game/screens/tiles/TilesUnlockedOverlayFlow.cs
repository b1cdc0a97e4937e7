using Halvark;
using Halvark.UI;

namespace Tiles;

/// <summary>Introduces the tile pictures that a new chapter brings, once.</summary>
public sealed class TilesUnlockedOverlayFlow(INavigation navigation, ITileGameChapterLevelManager chapterLevelManager)
{
    const string KeyShownOffsets = "shown_offsets";

    readonly List<int> shownOffsets = PreferencesEx.GetObject<List<int>>(KeyShownOffsets) ?? [];

    public async Task ShowTilesUnlockedOverlayFlow(int lastCompletedLevel)
    {
        if (!TileGameConfig.EnableTilesUnlockedOverlay || chapterLevelManager.ChaptersConfig is not { } chapters) return;
        if (chapters.GetChapter(lastCompletedLevel)?.Config is not { } chapter || chapters.GetChapter(lastCompletedLevel + 1)?.Config is not { } next) return;
        shownOffsets.Add(chapter.IconsOffset);
        PreferencesEx.SetObject(KeyShownOffsets, shownOffsets.Distinct());
        Engine.App.Current.Preferences.Save();
        if (shownOffsets.Contains(next.IconsOffset)) return;
        await navigation.Push<TilesUnlockedOverlayScreen, TilesUnlockedOverlayIntent>(new() { Level = lastCompletedLevel, IconsOffset = next.IconsOffset }).CloseTask;
    }
}
