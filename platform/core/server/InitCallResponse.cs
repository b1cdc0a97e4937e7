using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>What the server tells at the start of a session.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class InitCallResponse
{
    [JsonExtensionData]
    readonly Dictionary<string, JToken> customSections = [];

    [JsonProperty("token")]
    public string? Token { get; set; }

    [JsonProperty("account")]
    public AccountData? Account { get; set; }

    /// <summary>The remote settings.</summary>
    [JsonProperty("settings")]
    public JObject? Settings { get; set; }

    [JsonProperty("data_regulations")]
    public DataRegulationsData? DataRegulations { get; set; }

    /// <summary>Where configuration files lie, by name.</summary>
    [JsonProperty("configs")]
    public Dictionary<string, ConfigData?>? Configs { get; set; }

    [JsonProperty("update_required")]
    public UpdateRequiredData? UpdateRequired { get; set; }

    public string? ConfigUrl(string configName) => Configs?.GetValueOrDefault(configName)?.Url;

    /// <summary>Any other member of the answer, or the type's default without it.</summary>
    public TData? GetCustomSection<TData>(string key) =>
        customSections.TryGetValue(key, out var section) ? JSON.Convert<TData>(section) : default;

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class AccountData
    {
        [JsonProperty("public_id")]
        public string? PublicId { get; set; }
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class DataRegulationsData
    {
        /// <summary>Whether the European data-protection rules hold for the player.</summary>
        [JsonProperty("gdpr")]
        public bool Gdpr { get; set; }
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class ConfigData
    {
        [JsonProperty("url")]
        public string? Url { get; set; }
    }

    [JsonObject(MemberSerialization.OptIn)]
    public sealed class UpdateRequiredData
    {
        [JsonProperty("type")]
        public string? Type { get; set; }

        [JsonProperty("rewards")]
        public List<Reward>? Rewards { get; set; }
    }
}
