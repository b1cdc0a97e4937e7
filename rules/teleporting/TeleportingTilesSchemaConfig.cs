using Newtonsoft.Json;

namespace Tiles;

/// <summary>How often and in which order teleporting tiles change places.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class TeleportingTilesSchemaConfig
{
    public static TeleportingTilesSchemaConfig Default => new() { TapCountToTeleport = 3, Mode = TeleportingTilesSchema.RandomModeName };

    [JsonProperty("tap_count_to_teleport")]
    public int TapCountToTeleport { get; set; }

    [JsonProperty("mode")]
    public string? Mode { get; set; }
}
