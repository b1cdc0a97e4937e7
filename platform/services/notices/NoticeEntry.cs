using Newtonsoft.Json;

namespace Halvark;

/// <summary>A legal notice that the maker has published, such as a changed privacy policy.</summary>
public sealed class NoticeEntry
{
    /// <summary>Never used again for another notice.</summary>
    [JsonProperty("id")]
    public int Id { get; set; }

    [JsonProperty("type")]
    public string? Type { get; set; }

    [JsonProperty("data")]
    public Dictionary<string, object?>? Data { get; set; }
}
