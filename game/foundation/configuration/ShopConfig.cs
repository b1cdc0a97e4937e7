using Newtonsoft.Json;

namespace Tiles;

/// <summary>Remote key "shop".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ShopConfig
{
    [JsonProperty("enabled")]
    public bool Enabled { get; set; }

    /// <summary>Where a player who lacks coins is sent.</summary>
    [JsonProperty("out_of_balance_flow")]
    public string? OutOfBalanceFlow { get; set; } = "ad";
}
