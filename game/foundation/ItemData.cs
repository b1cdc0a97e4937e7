using Newtonsoft.Json;

namespace Tiles;

/// <summary>A number of items of one inventory id.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ItemData
{
    [JsonProperty("id")]
    public string? Id { get; set; }

    [JsonProperty("count")]
    public int Count { get; set; }
}
