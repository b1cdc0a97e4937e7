using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class TransformBoosterConfig
{
    /// <summary>How many icons are replaced.</summary>
    [JsonProperty("icon_number")]
    public int IconNumber { get; set; }
}
