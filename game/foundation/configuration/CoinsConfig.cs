using Newtonsoft.Json;

namespace Tiles;

/// <summary>Whether coins are in play, remote key "coins".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CoinsConfig : ValidatableConfig
{
    [JsonProperty("enable")]
    public bool Enable { get; set; }

    [JsonProperty("initial_inventory")]
    [ValidatableInt(0, MinValue = 0)]
    public int InitialInventory { get; set; }
}
