using Newtonsoft.Json;

namespace Halvark.Ads;

[JsonObject(MemberSerialization.OptIn)]
public sealed class MAXSettings
{
    /// <summary>Starts only the ad units that the settings name.</summary>
    [JsonProperty("selective_init")]
    public bool SelectiveInit { get; init; }

    [JsonProperty("android_banner_id")]
    public string? BannerId { get; init; }
}
