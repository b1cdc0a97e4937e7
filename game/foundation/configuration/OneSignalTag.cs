using Newtonsoft.Json;

namespace Tiles;

/// <summary>An entry of the remote list "one_signal_tags".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class OneSignalTag
{
    [JsonProperty("key")]
    public string? Key { get; set; }

    [JsonProperty("value")]
    public int Value { get; set; }
}
