/*
 * Holds the unlock level of one event, 15 when the JSON omits it.
 */
using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class LiveOpsEventUnlockConfig
{
    [JsonProperty("unlock_level")]
    public int UnlockLevel { get; set; } = LiveOpsCompositeConfig.DefaultLiveOpsEventUnlockLevel;
}
