using Newtonsoft.Json;

namespace Tiles;

/// <summary>The board of the guided first game, remote key "tutorial2".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class Tutorial2Config
{
    [JsonProperty("level_number")]
    public int LevelNumber { get; set; } = 1;

    [JsonProperty("seed")]
    public int Seed { get; set; } = 1;
}
