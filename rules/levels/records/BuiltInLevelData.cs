/*
 * Pairs a level's record with the name of its type; either may be null.
 */
using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class BuiltInLevelData
{
    [JsonProperty("levelType")]
    public string? LevelType { get; set; }

    [JsonProperty("levelData")]
    public LevelConfig? LevelData { get; set; }
}
