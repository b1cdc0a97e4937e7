using Newtonsoft.Json;

namespace Tiles;

/// <summary>A reminder of the daily challenge.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class TimedNotificationConfig
{
    [JsonProperty("enabled")]
    public bool IsEnabled { get; set; }

    /// <summary>Seconds after the start, or before the end, of the player's day.</summary>
    [JsonProperty("time")]
    public int Seconds { get; set; }

    [JsonProperty("loc_key_title")]
    public string? TitleLocalizationKey { get; set; }

    [JsonProperty("loc_key_subtitle")]
    public string? SubtitleLocalizationKey { get; set; }

    [JsonProperty("loc_key_body")]
    public string? BodyLocalizationKey { get; set; }

    /// <summary>Used when the key itself has no translation.</summary>
    public string? TitleLocalizationKeyFallback { get; set; }

    public string? SubtitleLocalizationKeyFallback { get; set; }

    public string? BodyLocalizationKeyFallback { get; set; }
}
