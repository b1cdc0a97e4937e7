using Newtonsoft.Json;

namespace Halvark.Ads;

/// <summary>One film, and the page behind it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class HalvarkCreative
{
    [JsonProperty("id")]
    public string? Id { get; init; }

    [JsonProperty("video_url")]
    public string? VideoUrl { get; init; }

    [JsonProperty("redirect_url")]
    public string? RedirectUrl { get; init; }

    /// <summary>Its weight when lots are drawn.</summary>
    [JsonProperty("probability")]
    public float Probability { get; init; }

    /// <summary>Seconds until it can be closed.</summary>
    [JsonProperty("close_button_delay_time")]
    public float CloseButtonDelayTime { get; init; }
}
