using Halvark.Models;
using Newtonsoft.Json;

namespace Tiles.ChapterManagement;

/// <summary>A chapter that knows where its levels stand on the map.</summary>
public class ChapterConfig<TGameSpecificChapterConfig> : Chapter<TGameSpecificChapterConfig> where TGameSpecificChapterConfig : class
{
    /// <summary>One entry for each level from the first; later levels may have none.</summary>
    [JsonProperty("levels")]
    public ChapterLevelConfig[]? ChapterLevelConfigs { get; set; }

    public int LevelNumberStart { get; private set; }

    /// <summary>The last level of the chapter itself.</summary>
    public int LevelNumberFinish { get; private set; }

    public virtual void Initialize(int levelStartChapter)
    {
        LevelNumberStart = levelStartChapter;
        LevelNumberFinish = levelStartChapter + LevelsCount - 1;
    }

    public ChapterLevelConfig? GetChapterLevelConfig(int levelNumber) => ChapterLevelConfigs?.ElementAtOrDefault(levelNumber - LevelNumberStart);
}
