using Halvark;
using Newtonsoft.Json;

namespace Tiles.ChapterManagement;

/// <summary>A run of levels with settings of its own.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class ChapterConfig<TGameSpecificChapterConfig> where TGameSpecificChapterConfig : class
{
    [JsonProperty("id")]
    public int Id { get; set; }

    [JsonProperty("name")]
    public string? Name { get; set; }

    [JsonProperty("levels_number")]
    public int LevelsCount { get; set; }

    [JsonProperty("config")]
    public TGameSpecificChapterConfig? Config { get; set; }

    /// <summary>For completing the chapter.</summary>
    [JsonProperty("rewards")]
    public Reward[]? Rewards { get; set; }

    /// <summary>One entry for each level from the first; later levels may have none.</summary>
    [JsonProperty("levels")]
    public ChapterLevelConfig[]? ChapterLevelConfigs { get; set; }

    public int LevelNumberStart { get; private set; }

    /// <summary>The last level of the chapter itself.</summary>
    public int LevelNumberFinish { get; private set; }

    public bool HasRewards => Rewards is { Length: > 0 };

    public virtual void Initialize(int levelStartChapter)
    {
        LevelNumberStart = levelStartChapter;
        LevelNumberFinish = levelStartChapter + LevelsCount - 1;
    }

    public ChapterLevelConfig? GetChapterLevelConfig(int levelNumber) => ChapterLevelConfigs?.ElementAtOrDefault(levelNumber - LevelNumberStart);
}
