/*
 * Forms the body shared by the requests: LiveOpsRequestCreator fills it from the user and the
 * device, and TriggerRequestHandler adds the triggers before it sends.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>What every request tells of the player.</summary>
sealed class LiveOpsRequest : RequestMessage
{
    [JsonProperty("app_id")]
    public string? AppId { get; init; }

    [JsonProperty("install_id")]
    public string? InstallId { get; init; }

    [JsonProperty("account_id")]
    public string UserId { get; init; } = "";

    [JsonProperty("app_version")]
    public string? AppVersion { get; init; }

    /// <summary>
    /// A constant, sent whatever the device is.
    /// </summary>
    [JsonProperty("platform")]
    public string Platform => "android";

    /// <summary>The version of the protocol that the client speaks.</summary>
    [JsonProperty("sdk_version")]
    public string SdkVersion => "2.1.0-rc.12";

    /// <summary>
    /// After a success, handlers pass this same array to ClearSentAttributes, so it has to hold
    /// just what was sent.
    /// </summary>
    [JsonProperty("attributes")]
    public LiveOpsAttribute[] Attributes { get; init; } = [];

    /// <summary>Only for campaigns.</summary>
    [JsonProperty("triggers")]
    public TriggerRequest[]? Triggers { get; set; }

    [JsonProperty("language_code")]
    public string? LanguageCode { get; init; }

    [JsonProperty("utc_offset")]
    public string? UtcOffset { get; init; }

    [JsonProperty("idfv")]
    public string? DeviceId { get; init; }
}
