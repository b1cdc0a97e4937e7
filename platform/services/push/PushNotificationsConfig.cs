/*
 * Holds the settings that PushNotifications.Init reads from JSON; a key missing there leaves the
 * default given here.
 */
using Newtonsoft.Json;

namespace Halvark;

/// <summary>The built-in "PushNotificationsConfig". Without it notifications stay off.</summary>
public sealed class PushNotificationsConfig
{
    [JsonProperty("disableInFocusNotifications")]
    public bool DisableInFocusNotifications { get; set; } = true;

    [JsonProperty("handleLocalNotifications")]
    public bool HandleLocalNotifications { get; set; } = true;

    [JsonProperty("productionUrl")]
    public string? ProductionUrl { get; set; }

    [JsonProperty("stagingUrl")]
    public string? StagingUrl { get; set; }

    /// <summary>
    /// Every environment but Production takes the staging address. Either may be null, and then
    /// PushTokenSender has no address from here.
    /// </summary>
    public string? GetUrl(ServerEnvironment environment) => environment == ServerEnvironment.Production ? ProductionUrl : StagingUrl;
}
