using Newtonsoft.Json;

namespace Tiles;

/// <summary>An experiment that the device itself decides on.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class ClientExperimentConfig
{
    public const string ClientExperimentFilename = "ClientExperimentConfig.json";

    const long Indefinite = -1;

    [JsonProperty("name")]
    public string? Name { get; set; }

    /// <summary>Only players who installed the game between start and end take part.</summary>
    [JsonProperty("allocation_start_timestamp")]
    public DateTime AllocationStart { get; set; }

    [JsonProperty("allocation_end_timestamp")]
    public DateTime AllocationEnd { get; set; }

    /// <summary>How long after the installation a player takes part; -1 is for ever.</summary>
    [JsonProperty("allocation_duration_hours")]
    public long AllocationDurationHours { get; set; }

    [JsonProperty("variants")]
    public List<ClientExperimentVariant> Variants { get; set; } = [];

    public bool IsIndefinite => AllocationDurationHours == Indefinite;
}
