/*
 * Places a shop item by row and column; either is 0 when missing.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class ShopItemPosition
{
    [JsonProperty("row")]
    public int Row { get; init; }

    [JsonProperty("column")]
    public int Column { get; init; }
}
