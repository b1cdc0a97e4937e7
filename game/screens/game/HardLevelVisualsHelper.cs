namespace Tiles;

public sealed class HardLevelVisualsHelper(ITileGameChapterLevelManager chapterLevelManager)
{
    /// <summary>Whether the level is decorated as a hard one. The last level of a chapter never is.</summary>
    public bool GetIsHardLevelVisuals(int levelNumber) =>
        chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber) is { } chapter
        && chapter.LevelNumberFinish != levelNumber
        && chapter.GetChapterLevelConfig(levelNumber) is { IsHardVisualsLevel: true }
        && chapterLevelManager.DoesLevelExist(levelNumber);
}
