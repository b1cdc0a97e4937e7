/*
 * Carries an event's description both from the server's document and to and from the device's
 * storage, so its JSON names must fit files already saved there too. The facts it inherits are
 * also copied into ProgressionEventState, while levels and config stay only here.
 */
using Newtonsoft.Json;

namespace Halvark.ProgressionEvents;

/// <summary>One event as the server describes it.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ProgressionEventModel<TProgressionEventConfig, TProgressionEventLevelConfig> : ProgressionEventFacts
{
    [JsonProperty("default_title")]
    public string? TitleTranslationText { get; set; }

    [JsonProperty("default_subtitle")]
    public string? SubtitleTranslationText { get; set; }

    [Obsolete("Use AssetBundleMain and AssetBundleRewards instead")]
    [JsonProperty("asset_bundle_url")]
    public string? AssetBundleUrl { get; set; }

    [JsonProperty("config")]
    public TProgressionEventConfig? Config { get; set; }

    /// <summary>In the order in which they are played.</summary>
    [JsonProperty("levels")]
    public List<ProgressionEventLevel<TProgressionEventLevelConfig>?>? Levels { get; set; }
}
