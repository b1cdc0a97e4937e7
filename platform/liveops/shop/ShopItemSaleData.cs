/*
 * Describes a sale on a shop item: another price, a percentage, an extra amount and how to round.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ShopItemSaleData
{
    /// <summary>
    /// When null, ShopItem.CurrentPrice falls back to the regular price.
    /// </summary>
    [JsonProperty("price")]
    public ShopItemPrice? Price { get; init; }

    [JsonProperty("percents")]
    public int Percents { get; init; }

    [JsonProperty("extra_amount")]
    public float ExtraAmount { get; init; }

    [JsonProperty("items_rounding_type")]
    public RoundingType RoundingType { get; init; }
}
