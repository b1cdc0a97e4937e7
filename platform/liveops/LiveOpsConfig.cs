/*
 * Loads the built-in configuration and picks the server's address from it. The launch argument
 * wins; otherwise the environment decides, taken from the preferences or else from the
 * configuration. An environment without settings gives null, and LiveOps then creates its client
 * without an address.
 */
using Engine;
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>Which live-ops server to call, from the built-in "KVQLiveOpsConfig" and the launch argument "liveopsurl".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LiveOpsConfig
{
    const string EnvironmentOverrideKey = "KVQ_LiveOps_EnvironmentOverride";

    /// <summary>
    /// Holds when the configuration names no environment.
    /// </summary>
    [JsonProperty("environment")]
    ServerEnvironment environment = ServerEnvironment.Production;

    [JsonProperty("productionSettings")]
    ServerEnvironmentSettings? Production { get; set; }

    [JsonProperty("stagingSettings")]
    ServerEnvironmentSettings? Staging { get; set; }

    [JsonProperty("developmentSettings")]
    ServerEnvironmentSettings? Development { get; set; }

    [JsonProperty("appId")]
    public string? AppId { get; set; }

    /// <summary>A stored preference holds over the built-in value.</summary>
    public ServerEnvironment Environment => (ServerEnvironment)App.Current.Preferences.Get(EnvironmentOverrideKey, (int)environment);

    /// <summary>
    /// An empty argument counts as none.
    /// </summary>
    public string? LiveOpsUrl => CommandLine.Get("liveopsurl") is { Length: > 0 } named ? named : Environment switch
    {
        ServerEnvironment.Production => Production?.ServerUrl,
        ServerEnvironment.Staging => Staging?.ServerUrl,
        ServerEnvironment.Development => Development?.ServerUrl,
        _ => null,
    };

    /// <summary>
    /// Without a readable configuration all settings are null, so only the launch argument can give
    /// an address.
    /// </summary>
    internal static LiveOpsConfig Load() => JSON.DeserializeFromResources<LiveOpsConfig>("KVQLiveOpsConfig") ?? new();
}
