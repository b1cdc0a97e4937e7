using Newtonsoft.Json;

namespace Halvark.LiveOpsClient;

[JsonObject(MemberSerialization.OptIn, ItemNullValueHandling = NullValueHandling.Ignore)]
public sealed class PiggyBankContainerLayoutValue
{
    [JsonProperty("accumulated_amount")]
    public float AccumulatedAmount { get; init; }

    [JsonProperty("max_amount")]
    public float MaxAmount { get; init; }

    [JsonProperty("min_break_amount")]
    public float MinAmount { get; init; }

    /// <summary>Comes with the piggy bank, not with the entry.</summary>
    public PiggyBankOptIn? PiggyBankOptIn { get; internal set; }

    internal bool NeedsOptIn => PiggyBankOptIn is { Required: true, OptedIn: false };

    /// <summary>0 to 1; a bank that holds nothing is empty.</summary>
    internal float Progress => MaxAmount > 0 ? Math.Clamp(AccumulatedAmount / MaxAmount, 0, 1) : 0;
}
