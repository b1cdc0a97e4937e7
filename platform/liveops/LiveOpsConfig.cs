using Engine;
using Newtonsoft.Json;

namespace Halvark;

/// <summary>Which live-ops server to call, from the built-in "KVQLiveOpsConfig".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class LiveOpsConfig
{
    const string EnvironmentOverrideKey = "KVQ_LiveOps_EnvironmentOverride";

    [JsonProperty("environment")]
    ServerEnvironment environment = ServerEnvironment.Production;

    [JsonProperty("appId")]
    public string? AppId { get; set; }

    /// <summary>A stored preference holds over the built-in value.</summary>
    public ServerEnvironment Environment => (ServerEnvironment)App.Current.Preferences.Get(EnvironmentOverrideKey, (int)environment);
}
