using Newtonsoft.Json;

namespace Tiles;

/// <summary>The level that unlocks a power-up and what the player gets then.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class PowerUpUnlockerConfig : ValidatableConfig
{
    [JsonProperty("level")]
    [ValidatableInt(0, MinValue = 1)]
    public int Level { get; set; }

    [JsonProperty("free_power_up_count")]
    [ValidatableInt(0, MinValue = 0)]
    public int FreePowerUpCount { get; set; }
}
