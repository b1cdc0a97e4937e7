using Newtonsoft.Json;

namespace Halvark.ProgressionEvents;

/// <summary>Which events are kept on this device.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ManagerState
{
    /// <summary>Of the last document that was taken over; null before the first.</summary>
    [JsonProperty("config_url")]
    public string? ConfigUrl { get; set; }

    [JsonProperty("event_ids")]
    public List<int>? EventIds { get; set; }

    /// <summary>Those whose start was told, and whose end was not yet.</summary>
    [JsonProperty("active_event_ids")]
    public List<int>? ActiveEventIds { get; set; }
}
