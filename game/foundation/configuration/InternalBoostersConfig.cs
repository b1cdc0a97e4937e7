/*
 * Holds the settings of each booster, null when the JSON omits them; BoostersConfig hands them out
 * through its shortcuts.
 */
using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class InternalBoostersConfig
{
    [JsonProperty("booster_transform")]
    public TransformBoosterConfig? TransformBoosterConfig { get; set; }

    [JsonProperty("booster_destruction")]
    public TileDestructionBoosterConfig? TileDestructionBoosterConfig { get; set; }
}
