using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvark;

/// <summary>What the server tells at the start of a session. A part that cannot be read does not cost the others.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class InitCallResponse
{
    [JsonExtensionData]
    readonly Dictionary<string, JToken> customSections = [];

    [JsonProperty("token")]
    public string? Token { get; set; }

    [JsonProperty("account")]
    [JsonConverter(typeof(ReadableConverter<AccountData>))]
    public AccountData? Account { get; set; }

    /// <summary>The remote settings.</summary>
    [JsonProperty("settings")]
    [JsonConverter(typeof(ReadableConverter<JObject>))]
    public JObject? Settings { get; set; }

    [JsonProperty("data_regulations")]
    [JsonConverter(typeof(ReadableConverter<DataRegulationsData>))]
    public DataRegulationsData? DataRegulations { get; set; }

    /// <summary>Where configuration files lie, by name.</summary>
    [JsonProperty("configs")]
    [JsonConverter(typeof(ReadableMapConverter<ConfigData>))]
    public Dictionary<string, ConfigData>? Configs { get; set; }

    [JsonProperty("update_required")]
    [JsonConverter(typeof(ReadableConverter<UpdateRequiredData>))]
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
        [JsonConverter(typeof(ReadableListConverter<Reward>))]
        public Reward[]? Rewards { get; set; }
    }
}
