/*
 * Holds a piggy bank with its popup and icon. PiggyBankLoader loads neither unless both are
 * present, and copies the id and config reference into both.
 */
using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class PiggyBankModel
{
    [JsonProperty("id")]
    public int Id { get; init; }

    [JsonProperty("config_ref")]
    public string? ConfigRef { get; init; }

    /// <summary>
    /// The loader hands this to each container value in both layouts.
    /// </summary>
    [JsonProperty("opt_in")]
    public PiggyBankOptIn? PiggyBankOptIn { get; init; }

    [JsonProperty("piggy")]
    public CreativeModel? PiggyCreativeModel { get; init; }

    [JsonProperty("icon")]
    public CreativeModel? PiggyIconCreativeModel { get; init; }
}
