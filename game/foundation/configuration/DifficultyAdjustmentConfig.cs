/*
 * Holds the switch for the extended log, which is off when the JSON omits it.
 */
using Newtonsoft.Json;

namespace Tiles;

/// <summary>Remote key "difficulty_adjustment".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class DifficultyAdjustmentConfig
{
    [JsonProperty("enable_extended_log")]
    public bool EnableExtendedLog { get; set; }
}
