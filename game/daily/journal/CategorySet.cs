using Newtonsoft.Json;

namespace Tiles;

/// <summary>The categories of the journal, in the order in which they are shown.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class CategorySet
{
    [JsonProperty("name")]
    public string? Name { get; set; }

    [JsonProperty("categories")]
    public List<CategoryConfig?>? Categories { get; set; }
}
