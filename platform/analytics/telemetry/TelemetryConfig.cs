using Newtonsoft.Json;

namespace Halvark;

[JsonObject(MemberSerialization.OptIn)]
sealed class TelemetryConfig
{
    public const string Key = "telemetry";

    [JsonProperty("enabled")]
    public bool Enabled { get; init; }

    [JsonProperty("low_end_devices_enabled")]
    public bool LowEndDevicesEnabled { get; init; }

    /// <summary>The share of runs that take part, 0 to 1.</summary>
    [JsonProperty("activation_rate")]
    public float ActivationRate { get; init; } = 1;

    /// <summary>By their names in <see cref="MetricAliases"/>.</summary>
    [JsonProperty("enabled_metrics")]
    public IReadOnlyList<string?>? EnabledMetrics { get; init; }
}
