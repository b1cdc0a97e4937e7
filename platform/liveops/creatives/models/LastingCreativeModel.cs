using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>An icon for the map, with the popup that it opens.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class LastingCreativeModel
{
    [JsonProperty("id")]
    public uint Id { get; init; }

    [JsonProperty("variant_id")]
    public uint VariantId { get; init; }

    [JsonProperty("config_ref")]
    public string? ConfigRef { get; init; }

    [JsonProperty("lobby_position")]
    public LobbyPosition LobbyPosition { get; init; }

    [JsonProperty("creative")]
    public CreativeModel? CreativeModel { get; init; }

    [JsonProperty("icon")]
    public CreativeModel? IconCreativeModel { get; init; }

    /// <summary>Seconds since 1970, null for one without an end.</summary>
    [JsonProperty("valid_to")]
    public long? ValidTo { get; init; }
}
