/*
 * Holds the unlock settings of one booster; fields that the JSON leaves out stay false or 0.
 */
using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class BoosterUnlockConfig
{
    [JsonProperty("enabled")]
    public bool Enabled { get; set; }

    [JsonProperty("level")]
    public int Level { get; set; }

    [JsonProperty("free_booster_count")]
    public int FreeBoostersCount { get; set; }
}
