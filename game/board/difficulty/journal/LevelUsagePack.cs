using Newtonsoft.Json;

namespace Tiles;

/// <summary>The usages of some levels in a row, which are stored together. Null for a level that was never played.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LevelUsagePack
{
    public const int UsagesInPack = 20;

    [JsonProperty("lu")]
    public LevelUsageData?[] LevelUsages { get; init; } = new LevelUsageData?[UsagesInPack];
}
