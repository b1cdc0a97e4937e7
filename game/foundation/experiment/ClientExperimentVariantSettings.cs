/*
 * Holds one variant's settings, mapped to JSON by explicitly marked properties.
 */
using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ClientExperimentVariantSettings
{
    [JsonProperty("config_name")]
    public string? ConfigName { get; set; }
}
