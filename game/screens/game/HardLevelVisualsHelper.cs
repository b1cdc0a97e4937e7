namespace Tiles;

public sealed class HardLevelVisualsHelper(ITileGameChapterLevelManager chapterLevelManager)
{
    /// <summary>Whether the level is decorated as a hard one. The last level of a chapter never is.</summary>
    public bool GetIsHardLevelVisuals(int levelNumber) =>
        chapterLevelManager.ChaptersConfig?.GetChapter(levelNumber) is { } chapter
        && chapter.LevelNumberFinish != levelNumber
        && chapter.GetChapterLevelConfig(levelNumber) is { IsHardVisualsLevel: true }
        && chapterLevelManager.DoesLevelExist(levelNumber);

    /// <summary>A daily challenge never is: its number is that of its piece.</summary>
    public bool GetIsHardLevelVisuals(IGameModel gameModel) =>
        gameModel.TypeHelper?.GameType == GameType.SagaMap && GetIsHardLevelVisuals(gameModel.LevelNumber);
}
