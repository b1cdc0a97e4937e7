using Newtonsoft.Json;

namespace Tiles;

/// <summary>One level of each kind to try things out, the built-in resource "BuiltInLevelConfigs".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class BuiltInLevelConfigs
{
    [JsonProperty("levelsData")]
    public List<BuiltInLevelData> LevelsData { get; set; } = [];

    /// <param name="levelType">One of <see cref="LevelTypeVariation"/>.</param>
    public BuiltInLevelData? GetLevelByType(string levelType) => LevelsData.Find(level => level.LevelType == levelType);

    public BuiltInLevelData GetLevelByIndex(int levelIndex) => LevelsData[levelIndex];
}
