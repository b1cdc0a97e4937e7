using Newtonsoft.Json;

namespace Halvark;

/// <summary>Makes the installation known to the server, which answers with a token.</summary>
public sealed class InstallInitCallRequest : BaseInitCallRequest
{
    [JsonProperty("app_id")]
    public string? AppId { get; set; }

    [JsonProperty("install_id")]
    public string? InstallId { get; set; }

    [JsonProperty("external_id")]
    public string? ExternalId { get; set; }

    /// <summary>UTC, in round-trip form.</summary>
    [JsonProperty("installed_at")]
    public string? InstallDate { get; set; }
}
