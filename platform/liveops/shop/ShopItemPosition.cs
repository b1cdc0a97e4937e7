using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ShopItemPosition
{
    [JsonProperty("row")]
    public int Row { get; init; }

    [JsonProperty("column")]
    public int Column { get; init; }
}
