using System.Text.RegularExpressions;
using Engine;
using Halvark.Logging;
using Newtonsoft.Json;

namespace Halvark;

/// <summary>Which game server to call, from the built-in "GameServerConfig" and the launch arguments "server_env" and "gsurl".</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed partial class GameServerConfig
{
    const string EnvironmentOverrideKey = "KVQ_GameServer_EnvironmentOverride";
    const string Failed = "Failed to initialize.";
    const string Advice = "Please go to content/GameServerConfig.json and configure";

    [JsonProperty("environment")]
    ServerEnvironment environment = ServerEnvironment.Staging;

    [JsonProperty("productionEnvironment")]
    ServerEnvironmentSettings? Production { get; set; }

    [JsonProperty("stagingEnvironment")]
    ServerEnvironmentSettings? Staging { get; set; }

    [JsonProperty("developmentEnvironment")]
    ServerEnvironmentSettings? Development { get; set; }

    [JsonProperty("appId")]
    public string? AppId { get; private set; }

    [JsonProperty("buildVariant")]
    public string BuildVariant { get; private set; } = "default";

    /// <summary>A stored preference holds over all else.</summary>
    public ServerEnvironment Environment => (ServerEnvironment)App.Current.Preferences.Get(EnvironmentOverrideKey, (int)environment);

    public ServerEnvironmentSettings? EnvironmentSettings => Environment switch
    {
        ServerEnvironment.Production => Production,
        ServerEnvironment.Staging => Staging,
        ServerEnvironment.Development => Development,
        _ => null,
    };

    public string? ServerUrl => EnvironmentSettings?.ServerUrl;

    public string? SignatureKey => EnvironmentSettings?.SignatureKey;

    static ILogger Logger => LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag, "GameServer");

    /// <summary>Null when nothing is built in.</summary>
    public static GameServerConfig? LoadDefault(bool suppressLogs = false)
    {
        var config = JSON.DeserializeFromResources<GameServerConfig>("GameServerConfig", optional: true);
        if (config == null && !suppressLogs) Logger.Error?.Log($"{Failed} Failed to load config\n{Advice} settings");
        config?.ApplyLaunchArguments(suppressLogs ? null : LoggerFactory.Default.GetLogger(LoggingConstants.SdkTag));
        return config;
    }

    /// <summary>Logs what is wrong.</summary>
    public bool Validate()
    {
        var fault = string.IsNullOrEmpty(AppId) ? $"AppId is not set\n{Advice} correct app id"
            : !Uuid().IsMatch(AppId) ? $"AppId does not match uuid format\n{Advice} correct app id"
            : !Uri.TryCreate(ServerUrl, UriKind.Absolute, out _) ? $"Invalid server url \"{ServerUrl}\"\n{Advice} correct server url"
            : null;
        if (fault != null) Logger.Error?.Log($"{Failed} {fault}");
        return fault == null;
    }

    void ApplyLaunchArguments(ILogger? logger)
    {
        switch (CommandLine.Get("server_env"))
        {
            case null or "":
                break;
            case "production":
                environment = ServerEnvironment.Production;
                logger?.Info?.Log("Using server environment override \"production\"");
                break;
            case "staging":
                environment = ServerEnvironment.Staging;
                logger?.Info?.Log("Using server environment override \"staging\"");
                break;
            case var unknown:
                logger?.Warning?.Log($"Unknown server environment override \"{unknown}\"");
                break;
        }

        if (CommandLine.Get("gsurl") is not { Length: > 0 } url) return;
        logger?.Info?.Log($"Using GS url override \"{url}\"");
        (Staging ??= new()).ServerUrl = url;
        (Production ??= new()).ServerUrl = url;
    }

    [GeneratedRegex("[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}", RegexOptions.IgnoreCase)]
    private static partial Regex Uuid();
}
