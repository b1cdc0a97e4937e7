using Newtonsoft.Json;

namespace Tiles;

/// <summary>Where the categories of the journal are downloaded from, remote key "category_set".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CategorySetConfig
{
    [JsonProperty("url")]
    public string? Url { get; set; }
}
