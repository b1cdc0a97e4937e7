using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

/// <summary>Whether the player must join before the piggy bank can be broken.</summary>
[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class PiggyBankOptIn
{
    [JsonProperty("required")]
    public bool Required { get; init; }

    [JsonProperty("opted_in")]
    public bool OptedIn { get; init; }
}
