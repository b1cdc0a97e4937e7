using Newtonsoft.Json;

namespace Halvark;

/// <summary>Under which address this installation can be reached, and whether the player wants to be.</summary>
sealed class PushTokenRequest : RequestMessage
{
    [JsonProperty("app_id")]
    public string? AppId { get; init; }

    [JsonProperty("install_id")]
    public string? InstallId { get; init; }

    [JsonProperty("push_token")]
    public string? PushToken { get; init; }

    [JsonProperty("permission_level")]
    public string? PermissionLevel { get; init; }

    [JsonProperty("os")]
    public string? Os { get; init; }

    [JsonProperty("build_variant")]
    public string? BuildVariant { get; init; }
}
