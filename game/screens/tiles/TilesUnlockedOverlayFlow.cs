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
        var played = chapters.Chapters!.TakeWhile(it => it.LevelNumberStart <= lastCompletedLevel);
        if (Enumerable.Range(next.IconsOffset, TilesUnlockedOverlayScreen.Slots).All(picture => WasOnBoard(picture, played))) return;
        await navigation.Push<TilesUnlockedOverlayScreen, TilesUnlockedOverlayIntent>(new() { Level = lastCompletedLevel, IconsOffset = next.IconsOffset }).CloseTask;
    }

    /// <summary>Places share pictures, and those that the player has matched before are not new.</summary>
    bool WasOnBoard(int picture, IEnumerable<TileGameChapterConfig> played) => played.Any(chapter => MayShow(chapter, picture));

    /// <summary>A place deals the pictures from its own first one on: as many as a level of it has, and at most as many as it allows.</summary>
    bool MayShow(TileGameChapterConfig chapter, int picture)
    {
        if (chapter.Config is not { DdaBasedOnUsageConfig.TypesMax: var most } config) return false;
        var index = (picture - config.IconsOffset + TileArt.Icons.Count) % TileArt.Icons.Count;
        return index >= 0 && index < most
            && Enumerable.Range(chapter.LevelNumberStart, chapter.LevelsCount).Any(level => chapterLevelManager.GetLevelConfig(level)?.LayoutConfig?.TileIcons?.Count > index);
    }
}
