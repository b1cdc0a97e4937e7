using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark.Ads;

/// <summary>Where the model for this player is described, and what the server knows of the player.</summary>
[JsonObject(MemberSerialization.OptIn)]
sealed class MLAdCheckConfig
{
    [JsonProperty("manifest_url")]
    public string? ManifestUrl { get; init; }

    /// <summary>More features, for the model to read.</summary>
    [JsonProperty("user_data")]
    public Dictionary<string, JToken?>? UserData { get; init; }
}
