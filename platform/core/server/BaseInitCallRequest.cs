using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>What the game server learns about the device at the start of a session.</summary>
public abstract class BaseInitCallRequest : RequestMessage
{
    [JsonProperty("os")]
    public string? OperatingSystem { get; set; }

    [JsonProperty("language_code")]
    public string? LanguageCode { get; set; }

    [JsonProperty("idfa")]
    public string? IDFA { get; set; }

    [JsonProperty("idfv")]
    public string? DeviceId { get; set; }

    [JsonProperty("device_model")]
    public string? DeviceModel { get; set; }

    [JsonProperty("app_version")]
    public string? AppVersion { get; set; }

    [JsonProperty("screen")]
    public ScreenData? Screen { get; set; }

    /// <summary>As hours, minutes and seconds: 05:30:00, -03:00:00.</summary>
    [JsonProperty("utc_offset")]
    public string? UtcOffset { get; set; }

    [JsonProperty("session_id")]
    public int SessionNumber { get; set; }

    [JsonProperty("attribution")]
    public AttributionData? Attribution { get; set; }

    [JsonProperty("installed_applications")]
    public IReadOnlyList<string>? InstalledApps { get; set; }

    [JsonProperty("custom_attributes")]
    public IReadOnlyDictionary<string, string>? CustomAttributes { get; set; }

    /// <summary>The program that installed the game.</summary>
    [JsonProperty("install_mode")]
    public string? InstallMode { get; set; }

    [JsonProperty("set_app_id")]
    public string? SetAppId { get; set; }

    [JsonProperty("build_variant")]
    public string? BuildVariant { get; set; }

    /// <summary>In MiB.</summary>
    [JsonProperty("ram_capacity")]
    public long RamCapacity { get; set; }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class ScreenData
    {
        [JsonProperty("width")]
        public int Width { get; init; }

        [JsonProperty("height")]
        public int Height { get; init; }

        [JsonProperty("dpi")]
        public float Dpi { get; init; }
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class AttributionData
    {
        [JsonProperty("appsflyer")]
        public SourceData? AppsFlyer { get; init; }

        [JsonProperty("adjust")]
        public SourceData? Adjust { get; init; }
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class SourceData
    {
        [JsonProperty("media_source")]
        public string? MediaSource { get; init; }

        [JsonProperty("campaign")]
        public string? Campaign { get; init; }

        [JsonProperty("raw")]
        public JObject? Raw { get; init; }
    }
}
