using Newtonsoft.Json;

namespace Halvark.ProgressionEvents;

/// <summary>The document that lists all events.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ProgressionEventResponse<TProgressionEventConfig, TProgressionEventLevelConfig>
{
    /// <summary>
    /// The document is refused unless some entry has a levels list; null entries are skipped when
    /// it is processed.
    /// </summary>
    [JsonProperty("events")]
    public List<ProgressionEventModel<TProgressionEventConfig, TProgressionEventLevelConfig>?>? Events { get; set; }
}
