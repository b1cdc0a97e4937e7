using Newtonsoft.Json;

namespace Tiles;

[JsonObject(MemberSerialization.OptIn)]
public sealed class ClientExperimentVariant
{
    [JsonProperty("name")]
    public string? Name { get; set; }

    /// <summary>In percent.</summary>
    [JsonProperty("probability")]
    public float Probability { get; set; }

    /// <summary>The variant ends with the first answer of the game server.</summary>
    [JsonProperty("override_by_gs")]
    public bool OverrideByGs { get; set; }

    [JsonProperty("settings")]
    public ClientExperimentVariantSettings? Settings { get; set; }
}
