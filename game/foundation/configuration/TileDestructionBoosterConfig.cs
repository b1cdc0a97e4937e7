/*
 * Carries the triplet count of the booster, zero when the JSON leaves it out.
 */
using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class TileDestructionBoosterConfig
{
    [JsonProperty("triplets_count")]
    public int TripletsCount { get; set; }
}
