using Newtonsoft.Json;

namespace Tiles;

/// <summary>Remote key "client_experiment": the experiment that is called off.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ClientExperimentDisableConfig
{
    [JsonProperty("disable_experiment_id")]
    public string? DisableExperimentId { get; set; }
}
